/*
 * Adds the reward and its effects to a mission row. Show fills the row and then calls DrawRewards,
 * which a derived cell can replace. Shine plays on the row itself, while Leave plays on a copy, so
 * that the row can show its next mission meanwhile.
 */
namespace Velmo;

/// <summary>A mission that pays with things.</summary>
public abstract class RewardMissionCell : MissionCellBase
{
    private const float ShineTime = 0.25f, LeaveTime = 0.35f, LeaveWay = 1300, HopTime = 0.15f, HopScale = 1.2f;

    [Part] private readonly RectTransform rewardThumbnailRoot = null!;
    [Part] private readonly Graphic? shine = null;

    internal RectTransform Reward => rewardThumbnailRoot;

    internal override void Show(MissionViewData mission)
    {
        base.Show(mission);
        DrawRewards(mission);
    }

    private protected virtual void DrawRewards(MissionViewData mission) => MissionRewards.Draw(mission.Boxes, Reward, UIPartsThumbnail.Size.M);

    /// <summary>Answers the touch before the server does.</summary>
    internal void Shine()
    {
        // Two loops to and fro bring the reward to 1.2 times its scale and back to where it began.
        rewardThumbnailRoot.ScaleTo(rewardThumbnailRoot.LocalScale.X * HopScale, HopTime).With(Ease.OutCubic).Loop(2, LoopKind.ToAndFro);
        // A row without this part only hops.
        if (shine is null) return;
        shine.SceneObject.SetActive(true);
        shine.Color = Color.White;
        shine.FadeTo(0, ShineTime).With(Ease.InCubic).OnFinish(() => shine.SceneObject.SetActive(false));
    }

    /// <summary>The reward was taken: the row shines once more, lets go of it and gives way.</summary>
    /// <param name="onLetGo">The reward leaps out.</param>
    internal void Leave(Action onLetGo)
    {
        RectTransform copy = Copy();
        CanvasGroup group = copy.SceneObject.AddComponent<CanvasGroup>();
        group.BlocksHits = false;
        var row = copy.SceneObject.GetComponent<RewardMissionCell>()!;
        row.Shine();
        Motion.Call(ShineTime, LetGo).On(row);

        void LetGo()
        {
            // Hidden before onLetGo is called, so that the reward is not seen twice when it leaps
            // out.
            row.Reward.SceneObject.SetActive(false);
            group.FadeTo(0, LeaveTime).With(Ease.InCubic);
            // Position is in world units, so the way is scaled along: at a world scale of 0.01,
            // 1300 becomes 13.
            copy.MoveTo(copy.Position + copy.Right * (LeaveWay * copy.WorldScale.X), LeaveTime).With(Ease.InCubic).OnEnd(copy.SceneObject.Destroy);
            onLetGo();
        }
    }
}
