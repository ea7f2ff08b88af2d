/*
 * Lays out a wall of card thumbnails and a song's whole chart once, then only moves the chart.
 * Show does the building and starts the music when its bundle has arrived. Notes are children of
 * one strip, placed by their time multiplied by a fixed scale, and OnUpdate shifts that strip by
 * the playback clock. The field leadIn links the two clocks: it is the music's time at which the
 * chart's time is 0.
 */
using System.Globalization;
using Velmo.SUS;

namespace Velmo;

/// <summary>The thumbnails of all cards, and a song as it plays: jacket, clock, and the chart on its way past a line.</summary>
public sealed class DeliveryWall : Component
{
    private const float UnitsPerSecond = 260, LaneHeight = 20, SecondsBeforeNotes = 1;
    private const int Lanes = 12, TicksPerBar = 8;

    private static readonly Color Tap = Color.Parse("#4FC8EE"), Flick = Color.Parse("#FF5599"),
        Hold = Color.Parse("#2FCB86"), Critical = Color.Parse("#FFB400");

    [Part] private readonly GridLayout faces = null!;
    [Part] private readonly RectTransform notes = null!;
    [Part] private readonly UITextureLoader jacket = null!;
    [Part] private readonly Text title = null!;
    [Part] private readonly Text composer = null!;
    [Part] private readonly Text clock = null!;
    /// <summary>
    /// Reused in each frame, so the clock needs no new string; 16 letters are ample for minutes,
    /// seconds and a tenth.
    /// </summary>
    private readonly char[] letters = new char[16];
    private uint playback;
    private float leadIn;

    public void Show(int song, string difficulty)
    {
        MasterDataManager master = MasterDataManager.Instance;
        Arrange(master.GetMasterCardMap()!.Count);
        foreach (MasterCard card in master.GetMasterCardMap()!.Values.OrderBy(static it => it.characterId).ThenBy(static it => it.id))
        {
            Templates.Create("DeliveryFace", faces.SceneObject).GetComponentInChildren<UITextureLoader>()!
                .Load(AssetBundleNames.GetCharacterThumbnailName(), AssetBundleNames.GetCardAssetBundleName(card.assetbundleName!, isTraining: false));
        }

        MasterMusicAll all = master.GetMasterMusicAll(song) ?? throw new ArgumentException($"There is no song {song}");
        MasterMusic music = all.music!;
        jacket.Load(AssetBundleNames.GetMusicJacketName(music.assetbundleName), music.assetbundleName!);
        title.Content = music.title!;
        composer.Content = music.composer!;
        leadIn = music.fillerSec;

        string scores = AssetBundleNames.GetLiveMusicScoreName(song);
        Chart chart = ChartReader.Read(AssetBundleUtility.LoadAsset<TextAsset>(scores, difficulty)!.Text);
        Draw(chart);

        string cue = all.musicVocals![0].assetbundleName!, bundle = AssetBundleNames.GetLiveMusicName(cue);
        // Skips the music's opening: with a lead-in of 9 seconds and the first note at 2, playback
        // starts at 10, a second before that note.
        float start = leadIn + chart.Points.Min(chart.TimeOf) - SecondsBeforeNotes;
        AssetManager.Instance.DownloadAssetBundle(bundle, true, _ =>
        {
            SoundManager.Instance.LoadSoundBundle(bundle);
            playback = SoundManager.Instance.PlayIngameBGM(cue, start);
        });
    }

    /// <summary>Cells as large as the window lets them be.</summary>
    private void Arrange(int count)
    {
        // Tries every number of columns and keeps the one with the largest square cell. For 8
        // faces in 1000 by 500 without spacing, 3 columns give 166, 4 give 250 and 5 give 200, so
        // 4 wins. The count must be at least 1, as there is no best of nothing.
        Vector2 room = faces.RectTransform.Size;
        (faces.CellSize, faces.Columns) = Enumerable.Range(1, count).Select(columns =>
        {
            var cells = new Vector2(columns, MathF.Ceiling((float)count / columns));
            // A row of n cells has n - 1 gaps, so one spacing is added before dividing and taken
            // off after: 320 wide with a spacing of 10 and 3 columns gives 330 / 3 - 10 = 100.
            Vector2 size = (room + faces.Spacing) / cells - faces.Spacing;
            return (Cell: new Vector2(MathF.Min(size.X, size.Y)), columns);
        }).MaxBy(static grid => grid.Cell.X);
    }

    protected override void OnUpdate()
    {
        long time = SoundManager.Instance.Time(playback);
        // A note reaches x = 0 just as it sounds: with a lead-in of 9 and the music at 10 seconds,
        // the strip stands at -260, where a note at chart second 1 has its place at +260.
        notes.AnchoredPosition = new Vector2((leadIn - time * 0.001f) * UnitsPerSecond, 0);
        TimeSpan.FromMilliseconds(time).TryFormat(letters, out int length, @"m\:ss\.f", CultureInfo.InvariantCulture);
        clock.SetContent(letters.AsSpan(0, length));
    }

    /// <summary>
    /// Gives the note's middle, with the middle of all lanes at height 0: lane 2 with width 3 lies
    /// at (2 + 1.5 - 6) * 20 = -50.
    /// </summary>
    private static Vector2 PlaceOf(Chart chart, NoteInfo note) =>
        new(chart.TimeOf(note) * UnitsPerSecond, (note.Lane + note.Width / 2f - Lanes / 2f) * LaneHeight);

    private void Draw(Chart chart)
    {
        foreach (ChartNote note in chart.Join(TicksPerBar))
        {
            // The hold is made before the box of its start, which thus comes later among the
            // strip's children.
            if (note.End is { } end) DrawHold(chart, [note.Start, .. note.Points, end]);
            // The first arm that fits wins, so a critical flick gets the critical colour, not that
            // of a flick.
            Draw(chart, note.Start, note.Start switch
            {
                { Type: NoteType.Critical } => Critical,
                { Category: NoteCategory.Flick } => Flick,
                { Category: NoteCategory.Long } => Hold,
                _ => Tap,
            });
        }
    }

    private void DrawHold(Chart chart, NoteInfo[] points)
    {
        Line way = new SceneObject("way", notes.SceneObject, isRect: true).AddComponent<Line>();
        // One thickness for the whole way, taken from the start's width even if later points are
        // wider or narrower.
        way.Thickness = points[0].Width * LaneHeight * 0.7f;
        way.Color = Hold.WithAlpha(0.35f);
        way.Points = [.. points.Select(point => PlaceOf(chart, point))];
        // Just the end gets its box here. The caller draws the start, and points between them only
        // bend the line.
        Draw(chart, points[^1], Hold);
    }

    private void Draw(Chart chart, NoteInfo note, Color color)
    {
        Box box = Templates.Create("DeliveryNote", notes.SceneObject).GetComponent<Box>()!;
        box.Fill = color;
        box.RectTransform.Size = new Vector2(18, note.Width * LaneHeight);
        box.RectTransform.AnchoredPosition = PlaceOf(chart, note);
    }
}
