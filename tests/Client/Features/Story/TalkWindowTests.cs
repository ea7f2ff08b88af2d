/*
 * Tests the window for talk by itself, without a story around it. Speak gives it a line and starts
 * it, and the list told collects the word handed over as end when the line is over. The scripts
 * given to Do let time pass or put a finger on the screen, and the checks compare the visible
 * words with what has been told so far. Opening takes about 0.2 seconds, a letter 0.06, and a
 * reader in auto mode gets 3 seconds more.
 */
namespace Velmo.Client.Tests.Features;

public class TalkWindowTests : UITest
{
    private readonly TalkWindow window;
    private readonly List<string> told = [];

    public TalkWindowTests()
    {
        window = Templates.Create<TalkWindow>(Root);
        window.Init(TalkWindow.DisplayType.Landscape);
    }

    [Fact]
    public void A_letter_comes_every_six_hundredths_of_a_second_and_lips_hear_of_each_half()
    {
        Speak("ABCDE", onHalf: (_, isLast) => told.Add(isLast ? "last" : "half"));
        Do("wait 0.35");
        Assert.Equal("ABC", window.GetVisibleWords());
        Do("wait 0.3");

        // Five letters have two halves each, and both halves of the last letter are marked as
        // last.
        Assert.Equal(10, told.Count);
        Assert.Equal(["half", "last", "last"], told[^3..]);
    }

    [Fact]
    public void A_tap_completes_the_line_and_the_next_one_ends_it()
    {
        Speak("A long line that nobody waits for");
        Do("wait 0.4, press 0 0, release, wait 0.1");
        Assert.Equal("A long line that nobody waits for", window.GetVisibleWords());
        Assert.Empty(told);

        // The same tap in the same place now finds a complete line, so it ends the line and does
        // not complete it.
        Do("wait 0.2, press 0 0, release, wait 0.1");
        Assert.Equal(["end"], told);
    }

    [Fact]
    public void A_window_that_is_hidden_while_it_opens_forgets_its_line_and_opens_for_the_next()
    {
        Speak("Nobody hears this");
        Do("wait 0.1");
        window.SceneObject.SetActive(false);
        Do("wait 0.3");
        window.SceneObject.SetActive(true);
        Do("wait 0.3");
        // Showing the parent again must not bring the window back, since its line was forgotten.
        Assert.False(window.WindowObject.ActiveInHierarchy);

        Speak("Hello again");
        Do("wait 2");
        Assert.Equal("Hello again", window.GetVisibleWords());
    }

    [Fact]
    public void A_line_that_was_tapped_away_leaves_the_next_one_alone()
    {
        window.SetAutoMode(true);
        Speak("First");
        Do("wait 0.3");
        // The first click completes the line, the second ends it, both before auto mode would have
        // turned the page.
        window.OnClick();
        window.OnClick();
        Speak("Second", end: "second end");
        // "Second" takes 0.36 seconds for its letters and 3 for its reader, so it ends at about
        // 3.36, between the two looks at 3.2 and 3.7. A wait left over from "First" would end it
        // too early.
        Do("wait 3.2");
        Assert.Equal(["end"], told);

        Do("wait 0.5");
        Assert.Equal(["end", "second end"], told);
    }

    [Theory]
    [InlineData("", 3.4)]
    [InlineData("voice", 1.7)]
    public void In_auto_mode_a_line_waits_for_its_reader_or_its_voice(string voice, float end)
    {
        window.SetAutoMode(true);
        Speak("ABC", voice: voice);
        Do("wait 1.2");
        // Has no effect on a line without a voice, which ends at 0.2 + 0.18 + 3, about 3.4
        // seconds. With a voice the line ends half a second after this point, at 1.7.
        window.IsFinishVoice = true;
        Do($"wait {end - 1.2f - 0.1f}");
        Assert.Empty(told);
        Do("wait 0.2");
        Assert.Equal(["end"], told);
    }

    [Fact]
    public void Whoever_stops_auto_mode_turns_the_page_alone()
    {
        window.SetAutoMode(true);
        Speak("ABC");
        Do("wait 1");
        window.SetAutoMode(false);
        // Long enough to pass the 3.4 seconds at which auto mode would have ended the line.
        Do("wait 4");
        Assert.Empty(told);

        window.SetAutoMode(true);
        // No time passes in between: the reader's 3 seconds are long over, so switching auto mode
        // on ends the line at once.
        Assert.Equal(["end"], told);
    }

    [Fact]
    public void Fast_forward_ends_a_line_with_its_first_letter()
    {
        window.SetSkipMode(true);
        Speak("A long line that nobody reads");
        Do("wait 0.35");
        Assert.Equal(["end"], told);

        // Also one whose window is still opening when it is switched on.
        window.SetSkipMode(false);
        window.Close();
        Speak("Another long line", end: "once");
        window.SetSkipMode(true);
        Do("wait 0.5");
        Assert.Equal(["end", "once"], told);
    }

    [Fact]
    public void An_empty_line_waits_for_a_tap_and_a_paused_one_for_its_letters()
    {
        Speak("");
        Do("wait 1");
        Assert.True(window.IsEndShowWords());
        Assert.Empty(told);

        Speak("ABCDE");
        window.IsPause = true;
        Do("wait 1");
        // The first letter comes out as the window opens, and the pause holds back the rest.
        Assert.Equal("A", window.GetVisibleWords());
    }

    [Fact]
    public void A_line_that_comes_while_the_window_closes_can_be_read()
    {
        Speak("ABC", isAutoClose: true);
        Do("wait 0.5");
        window.OnClick();
        Do("wait 0.05");
        // Comes 0.05 seconds after the click that started the closing. The window has to turn
        // round and grow to its full size again.
        Speak("DEF");
        Do("wait 0.6");
        Assert.Equal(Vector3.One, window.WindowObject.Transform.LocalScale);
        Assert.Contains("DEF", ReadableTexts.All.Select(static it => it.Content));
    }

    [Fact]
    public void A_window_that_cannot_be_seen_takes_no_taps()
    {
        Speak("ABCDEFGHIJKLMNOPQRSTUVWXYZ");
        Do("wait 0.3");
        window.SetVisible(false, 0.15f);
        Do("wait 0.3, press 0 0, release, wait 0.1");
        // The 26 letters need more than 1.5 seconds and far less has passed, so the line could be
        // complete by now only if the tap had reached it.
        Assert.False(window.IsEndShowWords());
    }

    private void Speak(string words, string voice = "", string end = "end", bool isAutoClose = false, Action<int, bool>? onHalf = null)
    {
        // The words for the end differ where a test has two lines and must know which of them
        // ended.
        window.SetWordsInfo(0, "Finn", words, voice, TalkWindow.EmotionType.Normal, () => told.Add(end), null, onHalf, isAutoClose);
        window.Play();
    }
}
