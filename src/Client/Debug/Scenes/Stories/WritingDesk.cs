/*
 * Finds a page's text file, directs it into a scene and plays it on the scenario screen. Open must
 * come first: it loads the words, locates the file, chooses the voice bundle and calls Play. After
 * that OnUpdate compares the file's write time each frame and calls Play again when it differs.
 * Play keeps the lines it read last, so that the next run can start at the first change.
 */
namespace Velmo;

/// <summary>Plays a page from the sources, and again after each save. Its faults are named in the terminal.</summary>
public sealed class WritingDesk : Component
{
    private const string Pages = "../Content/Stories";

    private ScreenLayerScenario screen = null!;
    private ScriptWords words = null!;
    private string story = "", file = "", voices = "";
    private int line;
    private string[] lines = [];
    private DateTime saved;

    /// <param name="line">None: the first one that has changed.</param>
    public void Open(ScreenLayerScenario screen, string story, int line, bool hasVoices)
    {
        (this.screen, this.story, this.line) = (screen, story, line);
        words = Resources.Load<TextAsset>("Scenario/words")?.Read<ScriptWords>() ?? throw new FileNotFoundException("The game was built without the words of stories");
        string folder = Path.Join(Sources.Folder ?? "src/Client", Pages);
        string found = Directory.EnumerateFiles(folder, $"{story}.txt", SearchOption.AllDirectories).FirstOrDefault()
            ?? throw new FileNotFoundException($"There is no page {story}.txt in {folder}");
        file = Path.GetRelativePath(Environment.CurrentDirectory, found);
        // The folder that holds the page decides which kind of voice bundle belongs to it.
        string pack = Path.GetFileName(Path.GetDirectoryName(found)) switch
        {
            "Special" => AssetBundleNames.GetUnitStoryVoiceBundleName(StorySelectableSpecialStory.Voices),
            "Cards" => AssetBundleNames.GetCardStoryVoiceBundleName(story),
            _ => AssetBundleNames.GetUnitStoryVoiceBundleName(story),
        };
        voices = hasVoices && AssetBundleNames.ExistsBundleFile(pack) ? pack : "";
        Play();
    }

    protected override void OnUpdate()
    {
        // Some editors take a page away for a moment while they save it.
        if (File.Exists(file) && File.GetLastWriteTimeUtc(file) != saved) Play();
    }

    private void Play()
    {
        // The time is taken before the text: a save that falls between the two then still differs
        // on the next frame and is played.
        saved = File.GetLastWriteTimeUtc(file);
        string text = File.ReadAllText(file);
        string[] before = lines;
        lines = text.Split('\n');
        // Counts equal lines from the top and adds 1. Old a, b, c against new a, b, x gives 3; a
        // line appended to three equal ones gives 4. The first time there is nothing to compare,
        // hence 0. A line given to Open takes precedence over this.
        int changed = before.Length == 0 ? 0 : lines.Zip(before).TakeWhile(static pair => pair.First == pair.Second).Count() + 1;
        DirectedScene scene = Director.Direct(story, ScriptReader.Read(text, words), words);
        foreach (ScriptFault fault in scene.Faults) Log.Warning($"{file}:{fault.Line}: {fault.Text}");
        screen.PlayScene(scene.From(line > 0 ? line : changed), voices);
    }
}
