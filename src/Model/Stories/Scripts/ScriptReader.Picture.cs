/*
 * Turns one direction about picture or sound into steps: its words choose a case, and its quotes
 * and seconds fill the step in. Steps go to the list that the whole reader shares, stamped with
 * the line being read. ReadPicture returns false when no case and no sound fits, and ReadDirection
 * then names the direction as unknown. Names of music, places, movies and effects are checked by
 * Known against the lists in words.
 */
using Effect = Velmo.ScenarioSnippetSpecialEffect.SpecialEffectType;

namespace Velmo;

/// <content>What happens to the whole picture, and what is heard.</content>
public sealed partial class ScriptReader
{
    private const float FadeTime = 1, ShakeTime = 0.5f;

    /// <summary>Seconds until one sees again who stands there.</summary>
    private const float DarkAfterMovie = 1;

    /// <summary>A loop without a sound: nothing else ends music.</summary>
    internal const string Silence = "silence";

    /// <returns>Whether there is such a direction.</returns>
    private bool ReadPicture(ScriptText text)
    {
        // Without quotes this is "", so "sign", "caption" and "text" fail their guards and fall
        // through to the default case.
        string quote = text.Quotes.ElementAtOrDefault(0) ?? "";
        switch (text.Words)
        {
            case "music":
                steps.Add(new SoundStep(line, new ScenarioSnippetSound { Bgm = ReadMusic(text), Duration = text.Seconds ?? 0 }));
                break;
            case "ask name": steps.Add(new AskNameStep(line)); break;
            // "black 2 s" adds BlackOut over 2 seconds; "black off" adds BlackIn over FadeTime, 1
            // second.
            case "black": Add(text.IsOff ? Effect.BlackIn : Effect.BlackOut, holdsUp: true, seconds: text.Seconds ?? FadeTime); break;
            case "white": Add(text.IsOff ? Effect.WhiteIn : Effect.WhiteOut, holdsUp: true, seconds: text.Seconds ?? FadeTime); break;
            case "velmo": Add(text.IsOff ? Effect.VelmoIn : Effect.VelmoOut, holdsUp: true, seconds: text.Seconds ?? FadeTime); break;
            case "shake": Add(Effect.ShakeScreen, seconds: text.Seconds ?? ShakeTime); break;
            case "shake words": Add(Effect.ShakeWindow, seconds: text.Seconds ?? ShakeTime); break;
            case "flashback": Add(text.IsOff ? Effect.FlashbackOut : Effect.FlashbackIn); break;
            case "light day": Add(Effect.AmbientColorNormal); break;
            case "light dusk": Add(Effect.AmbientColorEvening); break;
            case "light night": Add(Effect.AmbientColorNight); break;
            // Only the "off" form is handled here. The empty list of people means all who are
            // there.
            case "hologram" when text.IsOff: steps.Add(new ActStep(line, [], ScriptAct.Hologram, new ScriptManner())); break;
            case "sign" when quote.Length > 0: Add(Effect.PlaceInfo, quote); break;
            case "caption" when quote.Length > 0: Add(Effect.Telop, quote, holdsUp: true); break;
            case "text" when quote.Length > 0: Add(Effect.FullScreenText, quote.Replace(Player, PlayerInScene, StringComparison.Ordinal), holdsUp: true); break;
            case "question": ReadQuestion(text.Quotes); break;
            case "movie":
                Add(Effect.Movie, Known(words.Movies, quote, "movie"), holdsUp: true);
                steps.Add(new PauseStep(line, DarkAfterMovie));
                break;
            case "effect":
                // The name is checked for stopping too, so "off" needs the quote as well: effect
                // "rain" off.
                Effect type = text.IsOff ? Effect.StopScenarioEffect : Effect.PlayScenarioEffect;
                Add(type, Known(words.Effects, quote, "effect"), AssetBundleNames.GetScenarioEffectName(quote), text.Seconds ?? 0);
                break;
            default:
                // Cuts off the 6 characters of "place ", so "place workshop night" looks for
                // "workshop_night". Sounds are tried last, so the cases above win over a sound of
                // the same words.
                if (text.Words.StartsWith("place ", StringComparison.Ordinal)) Add(Effect.ChangeBackground, ReadPlace(text.Words[6..]), holdsUp: true);
                else if (words.FindSound(text.Words) is { } sound) steps.Add(new SoundStep(line, new ScenarioSnippetSound { Se = sound, Duration = text.Seconds ?? 0 }));
                else return false;
                break;
        }

        return true;
    }

    /// <summary>
    /// A change of background carries its place in both string fields; other effects put their
    /// second text, if any, into StringValSub.
    /// </summary>
    private void Add(Effect type, string text = "", string second = "", float seconds = 0, bool holdsUp = false) => steps.Add(new EffectStep(
        line, new ScenarioSnippetSpecialEffect { EffectType = type, StringVal = text, StringValSub = type == Effect.ChangeBackground ? text : second, Duration = seconds }, holdsUp));

    private void ReadQuestion(IReadOnlyList<string> answers)
    {
        // The answers are joined with "/", so one that holds a "/" could not be told from two. A
        // faulty question adds no step, only the fault.
        if (answers.Count < 2) Fault("a question has two answers or more, each in quotes");
        else if (answers.Any(static answer => answer.Contains('/'))) Fault("an answer cannot hold a \"/\"");
        else Add(Effect.SimpleSelectable, string.Join('/', answers), holdsUp: true);
    }

    /// <summary>
    /// "music off" gives Silence without a look at the list of music.
    /// </summary>
    private string ReadMusic(ScriptText text) => text.IsOff ? Silence : Known(words.Music, text.Quotes.ElementAtOrDefault(0) ?? "", "music");

    /// <summary>"workshop night".</summary>
    private string ReadPlace(string text) => Known(words.Places, text.Replace(' ', '_'), "place");

    /// <summary>
    /// The comparison is exact, including case. An unknown name leaves a fault that lists the known
    /// ones, and is still returned so that reading goes on.
    /// </summary>
    private string Known(string[] all, string name, string kind)
    {
        if (!all.Contains(name)) Fault($"there is no {kind} \"{name}\"; there are {string.Join(", ", all)}");
        return name;
    }
}
