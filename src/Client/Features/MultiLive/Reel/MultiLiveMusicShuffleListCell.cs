/*
 * Draws a member's row in two forms, a plain one and a highlighted one, and blends between them.
 * Setup fills in the member and hands the song id to ShowSong, which tells apart a song, no choice
 * yet and any song. ShowGrowth then follows the growth that the list gives the row, and ShowDrawn
 * puts the drawn title in the highlighted form.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>A member's song on the reel.</summary>
public sealed class MultiLiveMusicShuffleListCell : GrowingListViewItem
{
    /// <summary>
    /// Real songs have ids above Entrusted, so one comparison rules out both special values.
    /// </summary>
    private const int Choosing = -1, Entrusted = 0;

    private static readonly Vector2 RowSize = new(860, 112), HighlightSize = new(950, 216);

    [Part] private readonly Box line = null!;
    [Part] private readonly RectTransform paper = null!;
    [Part] private readonly CanvasGroup row = null!, highlightPanel = null!;
    [Part] private readonly MultiLiveFace[] faces = null!;
    [Part] private readonly PlayerNameText playerNameText = null!;
    [Part] private readonly CustomText musicNameText = null!, ownerText = null!;
    [Part] private readonly UIPartsMarquee titleMarquee = null!;
    [Part] private readonly UIPartsThumbnail jacketThumbnail = null!;
    [Part] private readonly SceneObject jacketEmpty = null!, selecting = null!;
    [Part] private readonly UIPartsSpectrumAnalyzer audioAnalyzer = null!;
    [Part] private readonly Graphic[] barImage = null!;

    public MultiLivePartyMember Member { get; private set; }

    /// <summary>
    /// Nothing at rest, 216 - 112 = 104 when fully grown and 52 halfway, in step with the line box
    /// in ShowGrowth.
    /// </summary>
    public override float ExtraHeight => Growth * (HighlightSize.Y - RowSize.Y);

    /// <param name="musicId">-1 as long as there is no choice, 0 for any song.</param>
    public void Setup(in MultiLivePartyMember member, int musicId)
    {
        Member = member;
        var color = (Color)ColorUtility.GetMultiLivePlayerColor(member.Index);
        line.Fill = color;
        foreach (MultiLiveFace face in faces) face.Setup(member);
        // The first four bars rise in opacity, 0.625, 0.75, 0.875 and 1; later ones stay at 1.
        for (int i = 0; i < barImage.Length; i++) barImage[i].Color = color.WithAlpha(0.5f + 0.5f * Math.Min(1, (i + 1) / 4f));
        playerNameText.Show(member.UserName);
        ownerText.SetWordingText("MSG_SONG_OF", member.UserName);
        ShowSong(musicId);
    }

    public void ShowChoice() => faces[0].Turn();

    /// <summary>Nobody had chosen, and the song was drawn from all.</summary>
    public void ShowDrawn(MasterMusic? song) => titleMarquee.Text.Content = song?.title ?? "";

    /// <summary>
    /// At 0 the plain row is opaque and the panel switched off, at 1 the reverse. Marquee and
    /// analyzer run as soon as growth leaves 0, so resting rows do not animate.
    /// </summary>
    protected override void ShowGrowth(float growth)
    {
        line.RectTransform.Size = Vector2.Lerp(RowSize, HighlightSize, growth);
        paper.SizeOffset = paper.SizeOffset with { X = -float.Lerp(20, 30, growth) };
        (row.Alpha, highlightPanel.Alpha) = (1 - growth, growth);
        highlightPanel.SceneObject.SetActive(growth > 0);
        audioAnalyzer.Enabled = titleMarquee.EnableMarquee = growth > 0;
    }

    private void ShowSong(int musicId)
    {
        // For -1 and 0 the song stays null and the title becomes WORD_ENTRUST; for -1
        // musicNameText is hidden, and the selecting sign stands in its place.
        MasterMusic? song = musicId > Entrusted ? MasterDataManager.Instance.GetMasterMusicAll(musicId)?.music : null;
        selecting.SetActive(musicId == Choosing);
        jacketEmpty.SetActive(musicId == Entrusted);
        jacketThumbnail.SceneObject.SetActive(song is not null);
        musicNameText.SceneObject.SetActive(musicId != Choosing);
        if (song is not null) jacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName ?? "");
        string title = song?.title ?? WordingManager.Get("WORD_ENTRUST");
        UITextUtility.UpdateFittingShowAreaText(title, musicNameText, musicNameText.RectTransform);
        titleMarquee.Text.Content = title;
    }
}
