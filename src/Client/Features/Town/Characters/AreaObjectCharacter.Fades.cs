namespace Velmo;

/// <content>How they come into view and out of it.</content>
public sealed partial class AreaObjectCharacter
{
    /// <summary>Before a conversation everybody else makes room, and comes back after it.</summary>
    private const float HideDelay = 0.125f, ReturnDelay = 0.25f, TalkFadeTime = 0.125f;

    private Color backupColor = SpawnColor;

    /// <summary>Of what was bought for the town and moves along with them.</summary>
    private IEnumerable<ColorFader> ThingsInUse =>
        (CurrentActionSetDetailPlayer?.Detail.SyncAreaItems ?? []).Select(use => area.FindAreaItem(use.CategoryId)?.ColorFader).OfType<ColorFader>().Distinct();

    /// <summary>Makes room for a conversation, with their signs and the things that they use.</summary>
    public void ViewFadeOutAll()
    {
        ColorFader fader = ViewComponent.SpineParent;
        backupColor = fader.CurrentState == ColorFader.State.Fading ? fader.FadeTargetColor : fader.CurrentColor;
        FadeColor(InitColor, HideDelay, TalkFadeTime);
        foreach (ColorFader thing in ThingsInUse) thing.Play(InitColor, HideDelay, TalkFadeTime, null);
    }

    public void ViewFadeInAll()
    {
        FadeColor(backupColor, ReturnDelay, TalkFadeTime);
        foreach (ColorFader thing in ThingsInUse) thing.Play(SpawnColor, ReturnDelay, TalkFadeTime, null);
    }

    /// <summary>Whoever is fading has done so at once.</summary>
    public void ForceColorFadeComplete()
    {
        if (ViewComponent.SpineParent.CurrentState == ColorFader.State.Fading) ViewComponent.SpineParent.Set(ViewComponent.SpineParent.FadeTargetColor);
    }

    private void FadeColor(Color target, float delay, float duration, Action? onFinish = null)
    {
        ViewComponent.SpineParent.Play(target, delay, duration, onFinish);
        ViewComponent.FadeColor(target, delay, duration);
    }

    private void Show(bool isVisible)
    {
        if (isSeen == isVisible) return;
        isSeen = isVisible;
        FadeColor(isVisible ? SpawnColor : InitColor, 0, FadeTime);
    }
}
