/*
 * Presents the song at the start of a live. Setup fills texts, jacket and difficulty from the boot
 * data and leaves the view hidden; Play then runs one timed sequence that fades it in, tilts the
 * difficulty jacket, lets a shine pass twice and fades it out. Clear is both the reset before a
 * run and the end of one, so each run starts from the same state. OnUpdate fits the size to the
 * window on its own.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Tells which song begins, by whom and for whom, and is gone before the first notes.</summary>
public sealed class MusicInfoView : Component
{
    private const float FadeSeconds = 0.5f, TurnSeconds = 0.3f, ShineSeconds = 2.5f, ShineWay = 810, JacketAngle = 4.5f;

    /// <summary>With free edges, in pixels of a window that is 1080 high.</summary>
    private const float Width = 1520, WindowHeight = 1080;

    [Part] private readonly CanvasGroup viewGroup = null!, infoGroup = null!;
    [Part] private readonly RectTransform mask = null!;
    [Part] private readonly Box jacket = null!, difficultyJacket = null!;
    [Part] private readonly SceneObject difficultyRoot = null!;
    [Part] private readonly Text titleLabel = null!, creatorLabel = null!, singerLabel = null!;

    private MotionSequence? sequence;

    public void Setup(LiveBootDataBase bootData)
    {
        MasterMusic? music = bootData.MusicData?.Music;
        // A music video gets no difficulty, and missing master data gives a blank one instead of
        // failing.
        string difficulty = bootData.LivePlayMode == LivePlayMode.MusicVideo ? "" : bootData.MusicData?.Difficulty?.musicDifficulty ?? "";
        difficultyJacket.Fill = (Color)ColorUtility.GetDifficultyColor(difficulty);
        difficultyRoot.SetActive(bootData.LivePlayMode is not (LivePlayMode.Tutorial or LivePlayMode.MusicVideo));
        foreach (SceneObject mark in difficultyRoot.Children)
            mark.SetActive(mark.Name.Equals(difficulty, StringComparison.OrdinalIgnoreCase));

        titleLabel.Content = music?.title ?? "";
        creatorLabel.Content = Fill("MSG_CREATOR_NAME", music?.lyricist, music?.composer, music?.arranger);
        singerLabel.Content = Fill("MSG_SINGER_NAME", MusicUtility.GetVocalInfoStr(bootData.MusicData?.Vocal, addVo: false));
        string song = music?.assetbundleName ?? "";
        // If no picture is found, the jacket keeps the one it had.
        if (AssetBundleUtility.LoadAsset<Texture>(AssetBundleNames.GetMusicJacketName(song), song) is { } picture)
            jacket.Picture = new Sprite(picture);
        Clear();
    }

    public void Play()
    {
        // Ends a run still under way. It also switches the view off, so the view is turned on only
        // afterwards.
        Clear();
        viewGroup.SceneObject.SetActive(true);
        sequence = new MotionSequence();
        // The first number is the start in seconds. The last fade begins at 5.5 and takes 0.5, the
        // second shine begins at 3.5 and takes 2.5, so both end at 6, when Clear runs.
        sequence.Insert(0, Fade(viewGroup, 1))
            .Insert(0.2f, Fade(infoGroup, 1))
            .Insert(1.5f, difficultyJacket.Transform.TurnTo(new Vector3(0, 0, JacketAngle), TurnSeconds))
            .Insert(1.5f, Shine())
            .Insert(3.5f, Shine())
            .Insert(5.5f, Fade(viewGroup, 0))
            .Unscaled()
            .On(this)
            .OnFinish(Clear);
    }

    /// <summary>Takes it away, as if it had never played.</summary>
    public void Clear()
    {
        sequence?.Kill();
        sequence = null;
        viewGroup.Alpha = infoGroup.Alpha = 0;
        difficultyJacket.Transform.LocalEulerAngles = Vector3.Zero;
        mask.AnchoredPosition = new Vector2(0, -ShineWay);
        viewGroup.SceneObject.SetActive(false);
    }

    // A window narrower than 16:9 shows the field smaller, with room above and below.
    protected override void OnUpdate()
    {
        // At 16:9 the room is 1920, more than Width, so the scale stays at HeightFactor. At 4:3 it
        // is 1440, and 1440 / 1520 shrinks the view to about 0.95 of that.
        float room = VelmoCameraAspect.CurrentAspect * WindowHeight;
        Transform.LocalScale = new Vector3(VelmoCameraAspect.HeightFactor * MathF.Min(1, room / Width));
    }

    private static string Fill(string key, params object?[] values) =>
        string.Format(CultureInfo.InvariantCulture, WordingManager.Get(key), values);

    private static Motion Fade(CanvasGroup group, float alpha) =>
        Motion.To(() => group.Alpha, value => group.Alpha = value, alpha, FadeSeconds);

    /// <summary>
    /// The start is a fixed value, not the mask's present place, so each shine crosses the whole
    /// way from -810 to 810.
    /// </summary>
    private Motion Shine() =>
        Motion.To(() => -ShineWay, y => mask.AnchoredPosition = new Vector2(0, y), ShineWay, ShineSeconds).With(Ease.Linear);
}
