/*
 * Plays the very first start from outside: PlayedWindow runs the program on a display of its own,
 * clicks through the opening dialogs up to the first menu and closes the window.
 */
using Velmo.Client.Tests;

namespace Velmo.Desktop.Tests;

public class FirstStartTests
{
    [Fact]
    public void The_program_leads_a_new_player_to_the_first_menu_and_ends_with_its_window()
    {
        using var game = new PlayedWindow(SmallContent.Folder);
        // The first text ends the walk; each pair is a text to notice and the text to click then.
        game.WalkTo(
            "Any song, at your own pace",
            ("Before you play", "Before you play"),
            ("Tap to start", "Tap to start"),
            ("Rules of the house", "I agree"),
            ("Welcome aboard", "OK"),
            ("Who shall sing?", "OK"),
            ("Good to see you!", "Good to see you!"),
            ("Welcome to the band!", "Welcome to the band!"),
            ("Season of Lamps", "Season of Lamps"),
            ("Ferry Diary", "Ferry Diary"));
        game.SavePicture("window");
        game.Close();
    }
}
