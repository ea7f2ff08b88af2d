/*
 * Tells in one line who used which item and how many cheers it brought, and pops it open. Setup
 * may be called again on the same line: it sets text, colour and start pose anew each time, so
 * nothing is left of the previous use.
 */
using System.Globalization;

namespace Velmo;

public sealed class LiveCheerTextView : Component
{
    private const float PopTime = 0.2f;

    /// <summary>
    /// Twice as wide and without height, so the line unfolds from a flat stripe.
    /// </summary>
    private static readonly Vector3 StartScale = new(2, 0, 1);

    [Part] private readonly CustomText customText = null!;
    [Part] private readonly CustomText cheers = null!;
    [Part] private readonly CanvasGroup canvasGroup = null!;

    /// <summary>Names are shown as they were written. The cheers are what the board counts: not the price.</summary>
    public void Setup(MasterVirtualItem item, string userName, bool isMine)
    {
        customText.Content = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_USE_VIRTUAL_LIVE_ITEM"), userName, item.name);
        customText.Color = isMine ? CheerRankingTextView.Own : Color.White;
        cheers.Content = string.Create(CultureInfo.InvariantCulture, $"+{item.cheerPoint}");
        SceneObject.SetActive(true);
        (canvasGroup.Transform.LocalScale, canvasGroup.Alpha) = (StartScale, 0);
        canvasGroup.Transform.ScaleTo(1, PopTime);
        canvasGroup.FadeTo(1, PopTime);
    }
}
