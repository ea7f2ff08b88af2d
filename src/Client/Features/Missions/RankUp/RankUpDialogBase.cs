namespace Velmo;

/// <summary>Celebrates a higher rank across the whole window. A tap closes it.</summary>
public abstract class RankUpDialogBase : Common1ButtonDialog
{
    private const float CoverTime = 0.05f, FadeTime = 0.1f;

    private Action? celebrate;

    protected abstract RankUpOverlay Overlay { get; }

    public override void Open()
    {
        OpenAtOnce(CoverTime);
        celebrate?.Invoke();
    }

    public override void Close() => CloseByFading(FadeTime);

    /// <summary>Begins when the dialog opens: in a chain that may be later.</summary>
    protected void Celebrate(Action celebrate)
    {
        this.celebrate = celebrate;
        if (CurrentState == DialogState.Show) celebrate();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Overlay.OnClose += OnClickOK;
    }
}
