namespace Velmo;

/// <summary>Celebrates something above the present screen. A tap leads on.</summary>
public abstract class ScreenLayerRankUpBase : ScreenLayer
{
    private const float CoverTime = 0.025f;

    private UIPartsFillCover? fillCover;

    protected abstract RankUpOverlay Overlay { get; }

    protected abstract MenuScreenType ScreenType { get; }

    /// <summary>Called when the screen has gone.</summary>
    protected abstract Action? OnFinished { get; }

    /// <summary>Shows what was reached.</summary>
    protected abstract void Celebrate();

    protected override void OnCreated()
    {
        base.OnCreated();
        Overlay.OnClose += () => ScreenManager.Instance.RemoveScreen(ScreenType);
    }

    protected override void OnInitComponent()
    {
        fillCover ??= Templates.Create<UIPartsFillCover>(SceneObject.Parent);
        fillCover.SceneObject.SetAsFirstSibling();
        fillCover.FillColor = ColorUtility.BLACK_ALPHA_0;
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RANK_UP);
        Overlay.IsClose = false;
        Celebrate();
    }

    protected override void OnScreenStart() => fillCover?.Fader.Play(ColorUtility.BLACK_ALPHA_HALF, 0, CoverTime, null);

    protected override void OnExitStart() => fillCover?.Fader.Play(ColorUtility.BLACK_ALPHA_0, 0, CoverTime, null);

    protected override void OnExited() => OnFinished?.Invoke();
}
