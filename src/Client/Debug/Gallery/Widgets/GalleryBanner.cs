/*
 * Paints a banner in the colour of its page and writes the mode and the page number, counted from
 * 1, on it.
 */
namespace Velmo;

/// <summary>A page to turn.</summary>
public sealed class GalleryBanner : PageChangerCell
{
    /// <summary>
    /// Show indexes this by page, so page must lie between 0 and 4.
    /// </summary>
    private static readonly Vector4[] Colors =
        [ColorUtility.DIFFICULTY_COLOR_NORMAL, ColorUtility.FONT_COLOR_PINK, ColorUtility.DIFFICULTY_COLOR_HARD, ColorUtility.DIFFICULTY_COLOR_MASTER, ColorUtility.DIFFICULTY_COLOR_EASY];

    [Part] private readonly Box ground = null!;
    [Part] private readonly Text words = null!;

    public void Show(string mode, int page)
    {
        ground.Fill = new Gradient(Color.Lerp(Colors[page], Color.White, 0.25f), Colors[page], 90);
        words.Content = $"{mode} {page + 1}";
    }
}
