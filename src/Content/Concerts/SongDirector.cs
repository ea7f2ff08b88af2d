/*
 * Composes a song, reads its page and builds from both the passages, places, singers, moods and
 * cameras that all parts of its show share. The constructor does this once, each step resting on
 * those before it. Describe then gives what is built before the show, Timelines the bytes that
 * move it, and Hall and StageClips the same song for a hall. The remaining members answer
 * questions about a moment or a passage, from which Storyboard draws its sheet.
 */
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>Makes the show of a song from its notes, its words and the few lines that its page has about it.</summary>
internal sealed class SongDirector
{
    private readonly SongPage song;
    private readonly ShowPage page;
    private readonly Score score;
    private readonly IReadOnlyList<Passage> passages;
    private readonly Standing standing;
    private readonly Singing singing;
    private readonly MoodBook moods;
    private readonly CameraWork cameras;

    public SongDirector(SongPage song)
    {
        this.song = song;
        score = Composer.Compose(song);
        // Must come before singing and standing, because People is read from the page. A line that
        // directs nothing ends the constructor here with an InvalidDataException.
        page = ShowReader.Read(song);
        Dancers = song.IsSung ? Cast.Of(song, 0) : [];
        passages = Passage.Of(score);
        singing = new Singing(score, People);
        // The count of singers shapes the verses: with two, and no band, they can stand as a
        // "duet", otherwise as a "stagger".
        standing = new Standing(passages, People, song.IsSung ? song.Vocals[0].Count : 0, page.Band);
        moods = new MoodBook(song, page);
        cameras = new CameraWork(page, passages, standing, singing);
    }

    /// <summary>
    /// From 1 to 5: ShowReader refuses other numbers, and a page that names none gets the most.
    /// </summary>
    public int People => page.Dancers;

    /// <summary>The first cast, by place.</summary>
    public IReadOnlyList<int> Dancers { get; }

    public IEnumerable<TakenShot> Shots => cameras.Shots();

    /// <summary>
    /// Where two passages meet, the later one counts. The first starts at 0, so only a time below 0
    /// finds nothing, and throws.
    /// </summary>
    public Passage PassageAt(double time) => passages.Last(it => it.Start <= time);

    public Mood MoodOf(Passage passage) => moods.Of(passage.Kind);

    public Vector3 FaceAt(int person, double time) => standing.FaceAt(person, time);

    public bool Leads(int person, Passage passage) => singing.Leads(person, passage);

    /// <summary>What the game builds before the timelines move it.</summary>
    public MusicVideoData Describe() => new()
    {
        id = song.Id,
        name = song.Title,
        characterInfos = [.. Enumerable.Range(0, People).Select(Describe)],
        stageInfo = new StageInfo(page.Venue.Stage.Id)
        {
            overrideTexture = page.Venue.HasOwnPictures, penlightInfo = new PenlightInfo { id = 1 }, stageDecorationInfos = [.. page.Props.Select(static prop => new StageDecorationInfo { id = prop.Id })],
        },
        cameraInfo = new CameraInfo { hasCameraDecoration = page.Frame is not null },
    };

    /// <summary>All timelines by the names of their bundles.</summary>
    public IEnumerable<(string Name, byte[] Text)> Timelines()
    {
        // Runs only when somebody enumerates, and each timeline is written as the caller asks for
        // it. All get the length of the score, so that they end together.
        var lights = new LightWork(moods, passages, standing, singing);
        yield return ("camera", cameras.Write(score.Length));
        yield return ("character", new DanceWork(StepBooks(), passages, standing, singing, page.Band).Write(score.Length));
        yield return ("effect", EffectWork.Write(passages, score.Length));
        yield return ("light", lights.WriteLight(score.Length));
        yield return ("stage", lights.WriteStage(score.Length));
        yield return ("penlight", new CrowdWork(page, moods, passages, standing, singing).Write(score.Length));
    }

    /// <summary>What a hall does while the song is on.</summary>
    /// <param name="wishes">What is special tonight, by passage.</param>
    public LivePerformanceData Hall(string id, IEnumerable<(int Line, string Passage, string Wish)> wishes) => InHall.Write(id, (
        from wish in wishes
        from word in wish.Wish.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        select (Passage: Enum.Parse<PassageKind>(wish.Passage, ignoreCase: true), word)).ToLookup(static it => it.Passage, static it => it.word));

    /// <summary>The lamps of the stage, for a hall: a clip for each passage.</summary>
    public IEnumerable<Clip> StageClips() => InHall.StageClips(new LightWork(moods, passages, standing, singing).WriteStage(score.Length));

    /// <summary>
    /// Made anew at each use, so nothing is carried over from one call to the next.
    /// </summary>
    private HallWork InHall => new(song, moods, passages, singing, Dancers);

    private CharacterInfo Describe(int place)
    {
        // The same condition decides in StepBooks whether there are tracks for women and men;
        // change both together, or the motion type and the tracks no longer agree.
        var info = new CharacterInfo(place) { motionInfo = new MotionInfo { motionType = page.DancesOfMen.Count > 0 ? MotionType.Gender : MotionType.Single } };
        // Places beyond the band give null and keep what CharacterInfo starts with. DanceWork
        // writes instrument tracks for the same places.
        if (page.Band.ElementAtOrDefault(place) is { } played) (info.prefabType, info.musicItemInfos) = (played.Body, [new MusicItemInfo(played.Item)]);
        return info;
    }

    /// <summary>
    /// Keys are endings of track names: "_Male" leads to "Character0_Male". Men get the common
    /// wishes first and their own over them, so "dance end men: bow" changes nothing but their end;
    /// the steps found by rule come from the same seed in both books.
    /// </summary>
    private Dictionary<string, StepBook> StepBooks() => page.DancesOfMen.Count == 0
        ? new() { [""] = new StepBook(song, page.Dances) }
        : new() { ["_Female"] = new StepBook(song, page.Dances), ["_Male"] = new StepBook(song, page.Dances, page.DancesOfMen) };
}
