namespace Velmo;

/// <summary>A mission that pays with things.</summary>
public abstract class RewardMissionCell : MissionCellBase
{
    private const float LeaveTime = 0.2f, LeaveWay = 260;

    [Part] private readonly RectTransform rewardThumbnailRoot = null!;

    internal RectTransform Reward => rewardThumbnailRoot;

    internal override void Show(MissionViewData mission)
    {
        base.Show(mission);
        DrawRewards(mission);
    }

    private protected virtual void DrawRewards(MissionViewData mission) => MissionRewards.Draw(mission.Boxes, Reward, UIPartsThumbnail.Size.M);

    /// <summary>The reward was taken: the row gives way.</summary>
    internal void Leave()
    {
        RectTransform copy = Copy();
        CanvasGroup group = copy.SceneObject.AddComponent<CanvasGroup>();
        group.BlocksHits = false;
        group.FadeTo(0, LeaveTime).With(Ease.Linear);
        copy.MoveTo(copy.Position + copy.Right * (LeaveWay * copy.WorldScale.X), LeaveTime).With(Ease.InCubic).OnEnd(copy.SceneObject.Destroy);
    }
}
