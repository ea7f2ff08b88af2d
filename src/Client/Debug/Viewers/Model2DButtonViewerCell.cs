/*
 * Shows a text on a coloured button and hands itself to OnClick when pressed, so that one handler
 * can serve many cells and read from Text which it was.
 */
namespace Velmo;

/// <summary>A motion or a face in the lists of the viewers.</summary>
public sealed class Model2DButtonViewerCell : ListViewItem
{
    [Part] private readonly CustomText bodyText = null!;
    [Part] private readonly Graphic buttonImage = null!;
    [Part] private readonly CustomButton button = null!;

    public Action<Model2DButtonViewerCell>? OnClick { get; set; }

    public string Text => bodyText.Content;

    public void Setup(string text, Color color) => (bodyText.Content, buttonImage.Color) = (text, color);

    /// <summary>
    /// OnClick is read at the press, not here, so it may be set after the cell is made.
    /// </summary>
    protected override void OnCreated() => button.OnClick.Add(() => SystemUtility.SafeCallback(OnClick, this));
}
