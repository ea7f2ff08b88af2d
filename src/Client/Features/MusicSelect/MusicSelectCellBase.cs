/*
 * Draws a song in two forms, a plain row and a highlighted panel, and blends between them by a
 * growth value. A subclass calls Setup, which fills both forms at once, so that growing a cell
 * needs no new data. ShowGrowth then sets size and opacity and calls ChangeDisplay, which
 * subclasses can extend, to switch the parts that are either on or off. A click leaves through an
 * event that carries the cell itself.
 */
namespace Velmo;

/// <summary>A song among others: a row with its jacket, or a larger one that tells more and shows its music.</summary>
public abstract class MusicSelectCellBase : GrowingListViewItem
{
    private static readonly Vector2 RowSize = new(860, 104), HighlightSize = new(950, 204);

    [Part] private readonly CustomButton selfButton = null!;
    [Part] private readonly Box panel = null!;
    [Part] private readonly SceneObject underLineObject = null!;

    [Part] private readonly CanvasGroup row = null!;
    [Part] private readonly UIPartsThumbnail jacketThumbnail = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly RectTransform titleShowArea = null!;
    [Part] private readonly CustomText singerText = null!;

    [Part] private readonly CanvasGroup highlightPanel = null!;
    [Part] private readonly UIPartsMarquee titleMarquee = null!;
    [Part] private readonly UIPartsMarquee vocalMarquee = null!;
    [Part] private readonly UIPartsMarqueeGroup titleAndVocalMarqueeGroup = null!;
    [Part] private readonly UIPartsSpectrumAnalyzer audioSpectrumAnalyzer = null!;
    [Part] private readonly Graphic[] barImage = null!;

    public event Action<MusicSelectCellBase>? OnClickSelectedCellEvent;

    /// <summary>The song that it shows.</summary>
    public MusicViewDataBase? ViewData { get; private set; }

    /// <summary>
    /// Height beyond that of a plain row: 204 - 104 = 100 units at full growth, 50 at a growth of
    /// 0.5.
    /// </summary>
    public override float ExtraHeight => Growth * (HighlightSize.Y - RowSize.Y);

    public override bool VisibleUnderLine { set => underLineObject.SetActive(value); }

    /// <summary>To be bound to the row.</summary>
    public void OnClickSelectedCell() => OnClickSelectedCellEvent?.Invoke(this);

    /// <param name="color">Of the bars that show the music.</param>
    protected void Setup(MusicViewDataBase data, Color color)
    {
        // ViewData still holds the previous song here, so the jacket is loaded only when the song
        // differs. This check has to come before the assignment, or it would never see a
        // difference.
        if (ViewData != data) jacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), data.MasterMusic.assetbundleName ?? "");
        ViewData = data;
        UITextUtility.UpdateFittingShowAreaText(data.MasterMusic.title ?? "", titleText, titleShowArea);
        UITextUtility.UpdateFittingShowAreaText(MusicUtility.GetVocalInfoStr(data.MasterMusicVocal, addVo: false), singerText, titleShowArea);
        (titleMarquee.Text.Content, vocalMarquee.Text.Content) = (data.MasterMusic.title ?? "", data.VocalName);
        // Opacity climbs over the first bars and then stays level: 0.1, 0.2, 0.3, and 0.4 from the
        // fourth bar on.
        for (int i = 0; i < barImage.Length; i++) barImage[i].Color = color.WithAlpha(0.4f * Math.Min(1, (i + 1) / 4f));
    }

    protected override void ShowGrowth(float growth)
    {
        ((RectTransform)panel.Transform).Size = Vector2.Lerp(RowSize, HighlightSize, growth);
        (row.Alpha, highlightPanel.Alpha) = (1 - growth, growth);
        // Any growth above 0 counts as highlighted, so the panel is active during the whole blend,
        // and the row's button comes back only once growth is 0 again.
        ChangeDisplay(isHighlighted: growth > 0);
    }

    /// <summary>Call the base when you override it.</summary>
    protected virtual void ChangeDisplay(bool isHighlighted)
    {
        selfButton.SceneObject.SetActive(!isHighlighted);
        highlightPanel.SceneObject.SetActive(isHighlighted);
        audioSpectrumAnalyzer.Enabled = titleAndVocalMarqueeGroup.EnableMarquee = isHighlighted;
    }
}
