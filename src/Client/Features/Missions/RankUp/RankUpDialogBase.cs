namespace Velmo;

/// <summary>Celebrates a higher rank across the whole window. A tap closes it.</summary>
public abstract class RankUpDialogBase : Common1ButtonDialog
{
    private const float CoverTime = 0.05f, FadeTime = 0.1f;

    private Action? celebrate;
    private bool isOpen;

    protected abstract RankUpOverlay Overlay { get; }

    protected override bool AwaitsPictures => base.AwaitsPictures || Overlay.GetComponentsInChildren<RankUpSinger>().Any(static it => it.IsOnTheWay);

    /// <summary>In a chain that may be later than it was filled.</summary>
    public override void Open()
    {
        isOpen = true;
        celebrate?.Invoke();
        OpenWithPictures(() => OpenAtOnce(CoverTime));
    }

    public override void Close() => CloseByFading(FadeTime);

    /// <summary>Begins when the dialog opens.</summary>
    protected void Celebrate(Action celebrate)
    {
        this.celebrate = celebrate;
        if (isOpen) celebrate();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Overlay.OnClose += OnClickOK;
    }
}
