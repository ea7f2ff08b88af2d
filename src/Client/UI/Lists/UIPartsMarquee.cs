namespace Velmo.UI;

/// <summary>Lets a name that is too long for its place run through it, from right to left. One that fits stands still.</summary>
public sealed class UIPartsMarquee : Component
{
    [Part] private readonly RectMask mask2D = null!;
    [Part] private readonly RectTransform marqueeTarget = null!;
    private bool enableMarquee;
    private bool wasCreated;
    private float wait_sec_cnt;
    private bool isWait;
    private Vector2 widths;

    /// <summary>What it shows.</summary>
    public Text Text => marqueeTarget.SceneObject.GetComponent<Text>()!;

    /// <summary>Units a second.</summary>
    public float Spd { get; set; } = 200;

    /// <summary>Seconds that it can be read before it runs for the first time.</summary>
    public float Wait_sec { get; set; } = 0.5f;

    public bool EnableMarquee
    {
        get => enableMarquee;
        set
        {
            if (enableMarquee == value) return;
            enableMarquee = value;
            if (wasCreated) Switch();
        }
    }

    /// <summary>Off: it stays where it is.</summary>
    public bool IsPlay { get; set; } = true;

    /// <summary>Whether it runs or is about to.</summary>
    public bool IsMove { get; private set; }

    /// <summary>Runs once and waits for the others.</summary>
    public bool IsMarqueeGroup { get; set; }

    private bool NeedsMoving => widths.X < widths.Y;

    /// <summary>Of its place, beside which it fades, and of the name.</summary>
    private Vector2 MeasuredWidths => new(((RectTransform)mask2D.Transform).Size.X - 2 * mask2D.Fade.X, marqueeTarget.Size.X);

    private float X
    {
        get => marqueeTarget.AnchoredPosition.X;
        set => marqueeTarget.AnchoredPosition = marqueeTarget.AnchoredPosition with { X = value };
    }

    /// <summary>The left edge of the name on the left edge of its place.</summary>
    private float InitPositionX => marqueeTarget.Pivot.X * widths.Y;

    /// <summary>Shows the beginning and waits.</summary>
    public void Init()
    {
        widths = MeasuredWidths;
        IsMove = isWait = NeedsMoving;
        wait_sec_cnt = 0;
        X = InitPositionX;
    }

    /// <summary>Comes in from the right.</summary>
    public void Restart()
    {
        if (!NeedsMoving) return;
        IsMove = true;
        X = InitPositionX + widths.X;
    }

    protected override void OnCreated()
    {
        wasCreated = true;
        Switch();
    }

    protected override void OnUpdate()
    {
        if (!enableMarquee) return;
        // Another name, or the same one in another place.
        if (widths != MeasuredWidths) Init();
        if (!NeedsMoving || !IsMove || !IsPlay) return;
        if (isWait)
        {
            wait_sec_cnt += Time.DeltaTime;
            if (wait_sec_cnt < Wait_sec) return;
            isWait = false;
        }

        float endPositionX = InitPositionX - widths.Y;
        X = MathF.Max(X - Spd * Time.DeltaTime, endPositionX);
        if (X > endPositionX) return;
        if (IsMarqueeGroup) IsMove = false;
        else Restart();
    }

    private void Switch()
    {
        Init();
        mask2D.Enabled = enableMarquee;
    }
}
