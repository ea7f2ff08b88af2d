/*
 * Sets up the screen manager for the tests that derive from it. ReadProbes turns the table of
 * descriptions into screen data once, and the constructor joins these entries with the game's own
 * before it creates the canvas from its template. Tests then use Manager directly, GoTo to reach a
 * resting start, Screen to steer a probe and TakeHooks to read what happened.
 */
namespace Velmo.Client.Tests;

/// <summary>A canvas of 1920 × 1080 with the game's own screens and a few that write down their hooks.</summary>
public abstract class ScreenTest : ClientTest
{
    /// <summary>
    /// The name before the bar becomes the template's name, which the hooks show; what follows goes
    /// into the XML as it stands. A row without an animation type has no transition on that side.
    /// Own, with the exit type Original, stays until LeaveNow is called.
    /// </summary>
    private const string Descriptions = """
        A     | screenType="Home" startAnimationType="SlideIn_Left" exitAnimationType="SlideOut_Left"
        B     | screenType="LiveTop" startAnimationType="SlideIn_Right" exitAnimationType="SlideOut_Right"
        Plain | screenType="Present"
        Faded | screenType="Mission" startAnimationType="AlphaIn" exitAnimationType="AlphaOut"
        Grown | screenType="Stamp" startAnimationType="ScaleIn" exitAnimationType="ScaleOut"
        Cut   | screenType="Slide" startAnimationType="MaskIn" exitAnimationType="MaskOut"
        Own   | screenType="Scenario" exitAnimationType="Original" displayLayer="Layer_Scenario"
        """;

    private static readonly List<ScreenLayerData> Probes = ReadProbes();

    protected ScreenTest()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SilentSounds.Load();
        // The hook list and the failing hook are static and outlast a test, so they are reset
        // before the first screen can boot.
        ProbeScreen.Hooks.Clear();
        ProbeScreen.Failing = "";
        var all = new ScreenLayerDataList { Entries = [.. Probes, .. ScreenLayerDataList.Gather().Entries] };
        // The entries are set in the prepare step, while the canvas is being created, so that the
        // manager has them from the start.
        SceneObject canvas = Templates.Library.Get(nameof(ScreenManager)).Create(prepare: it => it.GetComponent<ScreenManager>()!.EntryScreenLayers = all);
        Manager = canvas.GetComponent<ScreenManager>()!;
        Step();
    }

    protected ScreenManager Manager { get; }

    /// <summary>
    /// Looks at Layer_UI only; locks on other layers do not show here.
    /// </summary>
    protected bool CanTap => CanvasGroup.AllowsUse(Manager.GetLayerObject(DisplayLayerType.Layer_UI)!);

    protected ProbeScreen Screen(MenuScreenType type) => Manager.GetLayerComponent<ProbeScreen>(type)!;

    /// <summary>Changes at once and lets everything come to rest.</summary>
    protected void GoTo(MenuScreenType type)
    {
        Manager.ChangeUIScreen(type);
        Step(30);
        SilentSounds.Load();
        ProbeScreen.Hooks.Clear();
    }

    /// <summary>The hooks since the last call, as "A OnBoot, A OnInitComponent".</summary>
    protected static string TakeHooks()
    {
        string hooks = string.Join(", ", ProbeScreen.Hooks);
        SilentSounds.Load();
        ProbeScreen.Hooks.Clear();
        return hooks;
    }

    private static List<ScreenLayerData> ReadProbes()
    {
        var library = new TemplateLibrary();
        library.AddAll(typeof(ScreenManager).Assembly);
        library.AddAll(typeof(ScreenTest).Assembly);
        foreach (string line in Descriptions.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = line.Split('|', StringSplitOptions.TrimEntries);
            // Row A, for example, becomes A.xml with the class ProbeScreen, its attributes and one
            // child named content.
            library.Add(parts[0] + ".xml", $"<ScreenLayerData class='ProbeScreen' {parts[1]}><CustomImage name='content'/></ScreenLayerData>");
        }

        // This one names no class, so it is registered but has no screen to show.
        library.Add("NoScreen.xml", "<ScreenLayerData screenType='Inventory'/>");
        // The library also describes the game's own screens. Those are left out here because the
        // constructor adds them through Gather, and they would be listed twice.
        List<ScreenLayerData> probes = library.Describe<ScreenLayerData>().Where(it => !it.Name.StartsWith("ScreenLayer", StringComparison.Ordinal)).ToList();
        foreach (ScreenLayerData data in probes) data.ScreenPrefab = library.Get(data.Name);
        return probes;
    }
}
