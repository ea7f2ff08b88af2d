namespace Velmo;

/// <summary>Celebrates something above the present screen. A tap leads on.</summary>
public abstract class ScreenLayerRankUpBase : ScreenLayerCoverBase
{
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
        base.OnInitComponent();
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RANK_UP);
        Overlay.IsClose = false;
        Celebrate();
    }

    protected override void OnExited() => OnFinished?.Invoke();
}
