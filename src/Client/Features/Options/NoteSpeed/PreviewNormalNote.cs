namespace Velmo;

/// <summary>The note that falls in a <see cref="LiveNotesPreview"/>.</summary>
public sealed class PreviewNormalNote : Component
{
    [Part] private readonly CanvasGroup canvasGroup = null!;

    public float Alpha { get => canvasGroup.Alpha; set => canvasGroup.Alpha = value; }

    protected override void OnCreated() => Alpha = 0;
}
