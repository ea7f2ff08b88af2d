/*
 * Collects the talks known in an area and shows one of them at a time in a balloon. Setup rebuilds
 * the list and shows the entry at balloonShowIndex, and Switch steps that index on, back to 0
 * after the last. The balloon is made at the first Setup that finds a talk and reused from then
 * on.
 */
namespace Velmo;

/// <summary>Who talks in an area: one balloon shows them in turn, and a mark on those whom the player has not heard yet.</summary>
internal sealed class WorldMapTalks(RectTransform balloonRoot, Action? onClick = null)
{
    private readonly List<(MasterActionSet Scene, bool IsUnread)> talks = [];
    private WorldMapBalloon? balloon;
    private int balloonShowIndex;

    public bool IsExistNewTalk => talks.Exists(static it => it.IsUnread);

    public void Setup(UserArea? userArea)
    {
        talks.Clear();
        foreach (UserActionSet known in userArea?.actionSets ?? [])
        {
            // Of several entries for one scene the first wins, with its unread state.
            if (MasterDataManager.Instance.GetMasterActionSet(known.id) is not { } scene || !IsTalk(scene) || talks.Exists(it => it.Scene.id == scene.id)) continue;
            talks.Add((scene, known.status == UserActionSet.ACTION_SET_STATUS_UNREAD));
        }

        if (talks.Count == 0)
        {
            balloon?.SceneObject.SetActive(false);
            return;
        }

        // The index outlives a Setup: 4 with three talks left becomes 2.
        balloonShowIndex = Math.Clamp(balloonShowIndex, 0, talks.Count - 1);
        balloon ??= Templates.Create<WorldMapBalloon>(balloonRoot.SceneObject);
        balloon.OnClick = onClick;
        balloon.SceneObject.SetActive(true);
        balloon.Setup(talks[balloonShowIndex].Scene.characterIds);
        balloon.IsNew = talks[balloonShowIndex].IsUnread;
    }

    public void Switch()
    {
        // Two talks also mean that Setup has made the balloon.
        if (talks.Count < 2) return;
        balloonShowIndex = (balloonShowIndex + 1) % talks.Count;
        balloon!.ChangeTo(talks[balloonShowIndex].Scene.characterIds);
        balloon.IsNew = talks[balloonShowIndex].IsUnread;
    }

    private static bool IsTalk(MasterActionSet scene) =>
        scene is { actionSetType: MasterActionSet.TYPE_NORMAL, characterIds.Length: > 0 } && !string.IsNullOrEmpty(scene.scenarioId);
}
