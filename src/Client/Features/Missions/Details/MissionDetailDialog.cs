/*
 * Fills a dialog with the progress, text and rewards of one mission and lets its OK button lead to
 * where the mission is done. Derived dialogs call Show with a MissionWay, or with null where there
 * is none, and may replace DrawRewards. ShowWay keeps the way for OnClickOK.
 */
namespace Velmo;

/// <summary>A mission from close by, and the way to where it is done.</summary>
public abstract class MissionDetailDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsGauge progresGauge = null!;
    [Part] private readonly CustomText progressText = null!;
    [Part] private readonly CustomText missionText = null!;
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText RewardNameText = null!;
    private MissionWay? way;

    /// <summary>Told where the player is about to go.</summary>
    public Action<MenuScreenType>? OnPreTransitionMethod { get; set; }

    public override void OnClickOK()
    {
        if (way is not null)
        {
            // Told before Go, while the player is still on the old screen.
            OnPreTransitionMethod?.Invoke(way.Screen);
            way.Go();
        }

        CallAndClose(OkCallback);
    }

    private protected void Show(MissionViewData mission, MissionWay? leadsTo)
    {
        // Progress past the goal is cut, so 12 of 10 shows as 10/10. The requirement must not be
        // negative, or Clamp throws.
        int progress = Math.Clamp(mission.Progress, 0, mission.Requirement);
        progresGauge.Setup(progress, mission.Requirement);
        progressText.Content = $"{progress:N0}/{mission.Requirement:N0}";
        missionText.Content = leadsTo?.Hint is { } hint ? $"{mission.Sentence}\n{WordingManager.Get(hint)}" : mission.Sentence;
        RewardNameText.Content = DrawRewards(mission, thumbnailRoot);
        ShowWay(leadsTo);
    }

    /// <returns>The name below them.</returns>
    private protected virtual string DrawRewards(MissionViewData mission, RectTransform root)
    {
        MissionRewards.Draw(mission.Boxes, root, UIPartsThumbnail.Size.L);
        return MissionRewards.NameOf(mission.Boxes);
    }

    private void ShowWay(MissionWay? leadsTo)
    {
        way = leadsTo;
        if (way is null)
        {
            ShowOnlyWayOut();
            return;
        }

        // A way that is not open yet keeps its word on the button, but cannot be pressed.
        positiveButton.Enabled = way.IsOpen;
        positiveButtonLabel?.SetWordingText(way.Word);
    }
}
