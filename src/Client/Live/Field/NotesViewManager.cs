namespace Velmo;

/// <summary>Shows the notes that are in view, the ribbons of holds and the bars between pairs.</summary>
public sealed class NotesViewManager
{
    private const int DefaultNoteDictCapacity = 128;

    private readonly Dictionary<INote, BaseNoteView> spawnNoteDict = new(DefaultNoteDictCapacity);
    private readonly Dictionary<(NoteCategory, NoteType), NotePool> notePoolDict = [];
    private SceneObject noteRoot = null!;
    private NoteLineView noteLineView = null!;
    private PairNoteLineView? pairNoteLineView;

    /// <param name="liveRoot">Holds all that is on the field.</param>
    public void Setup(SceneObject liveRoot) => noteRoot = new SceneObject("NoteRoot", liveRoot);

    /// <summary>Makes everything that will be shown, so that nothing is made while the song plays.</summary>
    /// <param name="chart">Its fullest moment says how many notes are needed; of each kind there are at least as many as usual.</param>
    public void CreateNotes(LiveSettingData settings, IReadOnlyList<NoteBase> chart)
    {
        CreateNotePool(NoteCategory.Normal, NoteType.Default, "NormalNotePool", "NormalNote");
        CreateNotePool(NoteCategory.Normal, NoteType.Critical, "NormalCriticalNotePool", "NormalCrtNote");
        CreateNotePool(NoteCategory.Long, NoteType.Default, "LongNotePool", "LongNote");
        CreateNotePool(NoteCategory.Long, NoteType.Critical, "LongCriticalPool", "LongCrtNote");
        CreateNotePool(NoteCategory.Connection, NoteType.Default, "ConnectionNotePool", "ConnectionNote");
        CreateNotePool(NoteCategory.Connection, NoteType.Critical, "ConnectionCriticalPool", "ConnectionCrtNote");
        CreateNotePool(NoteCategory.Flick, NoteType.Default, "FlickNotePool", "FlickNote");
        CreateNotePool(NoteCategory.Flick, NoteType.Critical, "FlickCriticalPool", "FlickCrtNote");

        noteLineView = new SceneObject("NoteLineView", noteRoot).AddComponent<NoteLineView>();
        noteLineView.Setup(settings);
        if (!settings.UseSimultaneousPushingLine) return;
        pairNoteLineView = new SceneObject("PairNoteLineView", noteRoot).AddComponent<PairNoteLineView>();
        pairNoteLineView.Setup();

        void CreateNotePool(NoteCategory category, NoteType type, string poolName, string noteResourceName)
        {
            if (LiveAssets.LoadTemplate(LiveConfig.NoteBundleName, noteResourceName) is not { } template) return;
            int most = NoteCrowd.Count(chart, category, type, LiveConfig.GetNoteDisplayOffsetTime(settings.NoteSpeed));
            NotePool pool = new SceneObject(poolName, noteRoot).AddComponent<NotePool>();
            pool.Setup(template, Math.Max(NotePool.PoolCount, most));
            notePoolDict.Add((category, type), pool);
        }
    }

    /// <summary>Ticks and hidden points have no pool and are not seen.</summary>
    public void SpawnNote(INote note)
    {
        if (spawnNoteDict.ContainsKey(note)) return;
        if (note is LongNote hold) noteLineView.Add(hold);
        if (notePoolDict.TryGetValue((note.Category, note.Type), out NotePool? pool)) spawnNoteDict.Add(note, pool.Spawn(note));
        pairNoteLineView?.Add(note);
    }

    public void UnspawnNote(INote note)
    {
        if (!spawnNoteDict.Remove(note, out BaseNoteView? view)) return;
        if (note is LongNote hold) noteLineView.Remove(hold);
        view.Unspawn();
    }

    /// <param name="time">Chart time, in seconds.</param>
    public void OnUpdate(float time)
    {
        foreach (BaseNoteView view in spawnNoteDict.Values) view.Move();
        noteLineView.Excute(time);
        pairNoteLineView?.Excute();
    }

    public void Clear()
    {
        foreach (BaseNoteView view in spawnNoteDict.Values) view.Unspawn();
        spawnNoteDict.Clear();
        noteLineView.Clear();
        pairNoteLineView?.Clear();
    }
}
