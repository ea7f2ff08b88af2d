/*
 * Opens the tutorial dialog over the live menu of a served game and pages through it by its
 * buttons. One test follows the pages, with one movie missing on the server, and the other opens
 * and closes the dialog again and again to see that nothing piles up. Both wait for the menu's own
 * text first, so that the dialog opens over a finished screen.
 */
using Velmo.Movie;
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class LiveTutorialDialogTests : ServedTest
{
    [Fact]
    public void One_movie_after_the_other_shows_how_to_catch_notes_and_words_do_where_one_is_missing()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        // Set before the dialog is opened, so that the request for this movie meets the 404 and
        // its page has to make do with words.
        Faults.Set("GET */tutorial/movie/live_tutorial04", new Fault { Status = 404 });
        int ends = 0;
        ScreenManager.Instance.Show2ButtonDialog<LiveTutorialDialog>()!.Setup(() => ends++);
        foreach (string page in (string[])["Touch a note", "Green ones last", "Some of them wander"])
        {
            game.UntilSeen(page);
            // Exactly one may play: the movie of the page before must have stopped by now, and
            // that of this page must have started.
            Assert.Equal(1, game.FindAll<UIMovieRenderTexture>().Count(static it => it.CurrentStatus == UIMovie.Status.Play));
            game.Tap("Next");
            game.Wait(0.5);
        }

        game.UntilSeen("Blue ones");
        // Going back and forward again checks that the page without a movie can be left and
        // entered a second time.
        game.Tap("Back");
        game.UntilSeen("Some of them wander");
        game.Wait(0.5);
        game.Tap("Next");
        game.UntilSeen("Blue ones");
        game.Wait(0.5);
        game.Tap("Close");
        game.Wait(0.5);
        // The callback ran once for the whole visit, however many pages were turned, and the
        // dialog is gone.
        Assert.Equal((1, false), (ends, game.FindAll<LiveTutorialDialog>().Any()));
        Assert.Equal(MovieStatus.Error, MovieManager.Instance.Status(AssetBundleNames.GetTutorialMovieName("live_tutorial01")));
        game.TakeErrors();
    }

    [Fact]
    public void Rounds_of_movies_leave_nothing_behind()
    {
        using PlayedGame game = Open("LiveTop");
        game.UntilSeen("Any song, at your own pace");
        game.Wait(1);
        var alive = new AliveThings[5];
        for (int round = 0; round < alive.Length; round++)
        {
            ScreenManager.Instance.Show2ButtonDialog<LiveTutorialDialog>()!.Setup(static () => { });
            game.UntilSeen("Touch a note");
            // Three taps lead from the first page to the fourth, where the dialog is left with
            // Close.
            for (int page = 0; page < 3; page++)
            {
                game.Tap("Next");
                game.Wait(0.5);
            }

            game.Tap("Close");
            // Counting has to wait until the movie textures are gone and the third movie is no
            // longer preloaded, or things still on their way out would look like growth.
            game.Until(() => !game.FindAll<UIMovieRenderTexture>().Any() && !MovieManager.Instance.IsMoviePreloaded(AssetBundleNames.GetTutorialMovieName("live_tutorial03")));
            game.Wait(1);
            // One count for each round; the comparison below starts with the second, so what only
            // the first round brings in does not pass for growth.
            alive[round] = AliveThings.In(game);
        }

        // What the menu itself moves comes and goes.
        AliveThings.CheckNoGrowth([.. alive[1..].Select(static it => it with { Components = 0 })]);
        game.TakeErrors();
    }
}
