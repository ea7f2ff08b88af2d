/*
 * Turns the script below into a scene and lets it run by itself. ScriptReader parses the text with
 * the word list from the resources, Director makes a scene of it with the same list, and the
 * scenario screen plays the scene's data. Once the story starts, auto is clicked on its menu, so
 * that the lines need no tap.
 */
namespace Velmo;

/// <summary>All that can happen to the picture of a story, one thing after the other.</summary>
public sealed class StoryEffectsPage : SignedInPage
{
    /// <summary>
    /// The indent of the closing quotes is cut from each line, so names stand at column 0 and stage
    /// directions keep eight spaces; shifting the closing quotes shifts what ScriptReader gets.
    /// </summary>
    private const string Script = """
        What can happen
        harbour dusk; Emrys left, Greta right

                sign "Harbour Square", effect "rain", 2 s, effect "rain" off, 0.6 s, effect "snow", 2 s, effect "snow" off, 0.6 s
        Emrys   Is this your idea of an evening?
                effect "leaves", 2 s, effect "leaves" off, effect "petals", 2 s, effect "petals" off, effect "seeds", 2 s, effect "seeds" off
                effect "letters", 1.5 s, effect "letters" off, effect "notes", 2 s, effect "notes" off, effect "glitter", 2 s, effect "glitter" off, 1 s
                place street night, effect "fog", 3 s, effect "fog" off, 2 s, effect "moth", 3 s, effect "moth" off, effect "sparks", 1.5 s
                effect "speed", 1.5 s, effect "lamp_out", 2.5 s, effect "lamp_out" off, 1 s, Greta hologram, 2 s, hologram off
                caption "The same evening, on the other side of town"
                flashback, 1 s
        Greta   (smile) I remember it a little warmer.
                flashback off, shake 0.5 s, black, text "It was never midnight.", black off, white, white off
                movie "midnight", 1 s
                velmo, 0.5 s, velmo off
        """;

    protected override void OnFirstFrame()
    {
        ScriptWords words = Resources.Load<TextAsset>("Scenario/words")!.Read<ScriptWords>()!;
        DirectedScene scene = Director.Direct("effects", ScriptReader.Read(Script, words), words);
        // Faults are only logged; the scene is played all the same.
        foreach (ScriptFault fault in scene.Faults) Log.Warning($"{nameof(StoryEffectsPage)}:{fault.Line}: {fault.Text}");
        ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG)!.SetActive(false);
        ScreenManager.Instance.AddScreen(MenuScreenType.Scenario);
        var screen = ScreenManager.Instance.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!;
        screen.PlayScene(scene.Data);
        screen.OnStartScenario = () => screen.Player.GetComponentsInChildren<ScenarioMenu>().First().OnClickAuto();
    }
}
