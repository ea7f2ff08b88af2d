using System.Globalization;

namespace Velmo;

/// <summary>A song in a music select: a row with its jacket, or a larger one that tells more and shows its music.</summary>
public sealed class MusicSelectSingleListCell : ListViewItem
{
    private const float LOCK_COVER_ALPHA_HIGHT = 0.5f, LOCK_COVER_ALPHA_NOT_HIGHT = 0.3f;

    private static readonly Vector2 RowSize = new(860, 104), HighlightSize = new(950, 204);

    [Part] private readonly CustomButton selfButton = null!;
    [Part] private readonly Box panel = null!;
    [Part] private readonly CustomText[] playLvText = null!;
    [Part] private readonly MusicClearMarks[] clearStatus = null!;
    [Part] private readonly SceneObject[] favoriteSelectedObject = null!;
    [Part] private readonly SceneObject[] lockObject = null!;
    [Part] private readonly Graphic lockCoverImage = null!;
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
    [Part] private readonly SceneObject mvImage = null!;
    [Part] private readonly UIPartsSpectrumAnalyzer audioSpectrumAnalyzer = null!;
    [Part] private readonly Graphic[] barImage = null!;

    private float growth = -1;

    public event Action<MusicSelectSingleListCell>? OnClickSelectedCellEvent;

    public event Action<MusicViewDataBase>? OnClickFavoriteEvent;

    /// <summary>The song that it shows.</summary>
    public MusicViewDataBase? ViewData { get; private set; }

    /// <summary>Its place in the list, which goes on beyond the last song.</summary>
    public int Line { get; set; }

    public bool VisibleUnderLine { set => underLineObject.SetActive(value); }

    /// <summary>How far it has grown: 0 is a row like the others, 1 the chosen one.</summary>
    public float Growth
    {
        get => growth;
        set
        {
            if (growth == value) return;
            growth = value;
            ((RectTransform)panel.Transform).Size = Vector2.Lerp(RowSize, HighlightSize, value);
            (row.Alpha, highlightPanel.Alpha) = (1 - value, value);
            ChangeDisplay(isHighlighted: value > 0);
        }
    }

    /// <summary>How much room it takes beyond that of a row.</summary>
    public float ExtraHeight => Growth * (HighlightSize.Y - RowSize.Y);

    public void Setup(MusicViewDataBase data, MusicDifficulty difficultyType)
    {
        if (ViewData != data) LoadJacket(data);
        ViewData = data;
        UITextUtility.UpdateFittingShowAreaText(data.MasterMusic.title ?? "", titleText, titleShowArea);
        UITextUtility.UpdateFittingShowAreaText(MusicUtility.GetVocalInfoStr(data.MasterMusicVocal, addVo: false), singerText, titleShowArea);
        (titleMarquee.Text.Content, vocalMarquee.Text.Content) = (data.MasterMusic.title ?? "", data.VocalName);
        mvImage.SetActive(data.MasterMusicAll.haveMV);
        foreach (MusicClearMarks marks in clearStatus) marks.Setup(data);
        foreach (SceneObject mark in lockObject) mark.SetActive(!data.IsReleased(difficultyType));
        UpdateFavoriteSelected();
        UpdatePlayLv(data, difficultyType);
    }

    /// <summary>To be bound to the heart.</summary>
    public void OnClickFavorite()
    {
        if (ViewData is null) return;
        ViewData.Favorite = !ViewData.Favorite;
        UpdateFavoriteSelected();
        OnClickFavoriteEvent?.Invoke(ViewData);
    }

    /// <summary>To be bound to the row.</summary>
    public void OnClickSelectedCell() => OnClickSelectedCellEvent?.Invoke(this);

    protected override void OnCreated() => Growth = 0;

    private void ChangeDisplay(bool isHighlighted)
    {
        selfButton.SceneObject.SetActive(!isHighlighted);
        highlightPanel.SceneObject.SetActive(isHighlighted);
        audioSpectrumAnalyzer.Enabled = titleAndVocalMarqueeGroup.EnableMarquee = isHighlighted;
        lockCoverImage.Color = lockCoverImage.Color.WithAlpha(isHighlighted ? LOCK_COVER_ALPHA_HIGHT : LOCK_COVER_ALPHA_NOT_HIGHT);
    }

    private void LoadJacket(MusicViewDataBase data) =>
        jacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), data.MasterMusic.assetbundleName ?? "");

    private void UpdateFavoriteSelected()
    {
        foreach (SceneObject mark in favoriteSelectedObject) mark.SetActive(ViewData!.Favorite);
    }

    private void UpdatePlayLv(MusicViewDataBase data, MusicDifficulty difficultyType)
    {
        int playLv = data.GetPlayLv(difficultyType);
        var colors = DifficultyColors.Of(difficultyType);
        foreach (CustomText text in playLvText)
        {
            text.Content = playLv.ToString(CultureInfo.InvariantCulture);
            text.Color = colors.OnWhite;
        }

        for (int i = 0; i < barImage.Length; i++) barImage[i].Color = colors.Plain.WithAlpha(0.4f * Math.Min(1, (i + 1) / 4f));
    }
}
