/*
 * Hands the party's events to the view of the seat concerned, where the index of a member, a score
 * and a view is the same seat. Setup decides which seats are taken and records it only in the
 * active flag of each view's object, so it must run before the other calls, which read that flag
 * through IsShown.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The faces of a party, by seats. Free seats show nothing.</summary>
public sealed class MultiThumbnailViewGroup : Component
{
    [Part] private readonly MultiThumbnailView[] multiThumbnailView = [];

    private MultiLivePartyMember[] members = [];

    public void Setup(MultiLivePartyMember[] members, LiveBundleBuildData data)
    {
        this.members = members;
        for (int i = 0; i < multiThumbnailView.Length; i++)
        {
            // A seat is free when the list ends before it or its actor number is not above 0.
            bool isTaken = i < members.Length && members[i].ActorNum > 0;
            multiThumbnailView[i].SceneObject.SetActive(isTaken);
            if (isTaken) multiThumbnailView[i].Setup(members[i], data);
        }
    }

    public void Load()
    {
        for (int i = 0; i < multiThumbnailView.Length; i++)
            if (IsShown(i)) multiThumbnailView[i].Load(members[i]);
    }

    public void Clear()
    {
        for (int i = 0; i < multiThumbnailView.Length; i++)
            if (IsShown(i)) multiThumbnailView[i].Clear();
    }

    public void UpdateScore(LiveScore[] scores)
    {
        for (int i = 0; i < scores.Length; i++)
            if (IsShown(i)) multiThumbnailView[i].UpdateScore(scores[i]);
    }

    public void StartFeverTime()
    {
        // Free seats are not skipped here; a view that was never set up already stands at no
        // fever, so it starts no flip.
        foreach (MultiThumbnailView view in multiThumbnailView) view.StartMultiLiveFeverTime();
    }

    public void PlayPraiseAction(int index)
    {
        if (IsShown(index)) multiThumbnailView[index].PlayPraiseAction();
    }

    public void Leave(int index)
    {
        if (IsShown(index)) multiThumbnailView[index].Leave();
    }

    private bool IsShown(int index) => index < multiThumbnailView.Length && multiThumbnailView[index].SceneObject.ActiveSelf;
}
