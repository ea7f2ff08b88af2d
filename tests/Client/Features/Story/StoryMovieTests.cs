/*
 * Plays a short movie inside a story and checks what is seen before, during and after it. The
 * constructor writes the film to disk as a bundle, writes a story with a movie step and a line of
 * talk behind it, and returns once the movie plays, so the tests start from there. Two of them
 * unload the player and begin again, one to tap before the movie starts and one to put a damaged
 * film in its place.
 */
using System.Text;
using Velmo.Movie;
using Velmo.Shared;
using Effect = Velmo.ScenarioSnippetSpecialEffect.SpecialEffectType;

namespace Velmo.Client.Tests;

public class StoryMovieTests : StoryTest
{
    private const int Seconds = 10;

    // Several programs with tests share one folder.
    private readonly string name = $"test{Environment.ProcessId}", folder;

    public StoryMovieTests()
    {
        folder = Path.Join(Folders.Package, "Resources", "Bundles", AssetBundleNames.GetScenarioMovieName(name));
        Directory.CreateDirectory(folder);
        // Twenty pictures at two a second make the ten seconds that the checks of the playing time
        // count on.
        var writer = new MovieWriter(16, 16, rateNumerator: 2);
        for (int i = 0; i < Seconds * 2; i++) writer.Add(new MoviePicture(16, 16));
        Offer(writer.ToArray());
        // Index 0 points at the one entry of SpecialEffectData. The step waits, so the line of
        // talk has to come after the movie.
        Add(ScenarioSnippet.ActionType.SpecialEffect, 0, 0, waits: true);
        Story.SpecialEffectData = [new() { EffectType = Effect.Movie, StringVal = name }];
        Say("What was that?");
        Begin();
        Player.StartRoutine(Player.LoadMovie());
        Until(() => Movie is { CurrentStatus: UIMovie.Status.Play });
    }

    private UIMovieTexture? Movie => Player.SceneObject.GetComponentsInChildren<UIMovieTexture>().FirstOrDefault();

    /// <summary>
    /// A cover that is missing or switched off counts as 0, the same as one that is fully
    /// transparent.
    /// </summary>
    private float Darkness => Player.SceneObject.FindDeep("frontCoverFader")! is { ActiveSelf: true } cover ? cover.GetComponent<ColorFader>()!.CurrentColor.A : 0;

    public override void Dispose()
    {
        base.Dispose();
        // The name depends on the process alone, so the tests of this class use the same folder
        // one after another, and each has to clear it away for the next.
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void A_movie_comes_out_of_the_dark_and_ends_in_it()
    {
        Wait(1);
        Assert.Equal((0, true), (Darkness, Menu.IsHideUI));
        Until(() => Darkness > 0);
        // The dark sets in about half a second before the end, at 9.5 to 9.6 of 10 seconds.
        Assert.InRange(Movie!.CurrentTime, Seconds - 0.5, Seconds - 0.4);
        Until(() => Movie is null);
        Assert.Equal(1, Darkness);
        double end = Time.Now;
        Until(() => Darkness == 0);
        Assert.InRange(Time.Now - end, 0.95, 1.1);
        Assert.False(Menu.IsHideUI);
        Assert.Equal("What was that?", Window.Words);
    }

    [Fact]
    public void A_tap_stops_it_and_asks_as_often_as_one_likes()
    {
        // The second round shows that the question can be asked again after it was cancelled.
        for (int i = 0; i < 2; i++)
        {
            Wait(1);
            Tap();
            float stopped = Movie!.CurrentTime;
            Wait(1);
            Assert.Equal((UIMovie.Status.Pause, stopped), (Movie.CurrentStatus, Movie.CurrentTime));
            Screens.SceneObject.GetComponentsInChildren<Common2ButtonDialog>()[0].OnClickCancel();
            Wait(0.5);
            Assert.Equal((UIMovie.Status.Play, true), (Movie.CurrentStatus, Menu.IsHideUI));
        }

        Tap();
        Wait(0.5);
        Screens.SceneObject.GetComponentsInChildren<Common2ButtonDialog>()[0].OnClickOK();
        Wait(0.5);
        Player.Unload();
        Wait(0.1);
        Assert.Equal((1, null), (Ends, Movie));
    }

    [Fact]
    public void Who_rather_watches_it_to_its_end_can_read_on()
    {
        Wait(1);
        Tap();
        Wait(0.5);
        Screens.SceneObject.GetComponentsInChildren<Common2ButtonDialog>()[0].OnClickCancel();
        Until(() => Window.Words.Length > 0);
        Wait(0.5);
        Assert.True(Window.TakesClicks);
    }

    [Fact]
    public void Who_is_asked_in_the_dark_before_it_misses_nothing()
    {
        Player.Unload();
        Begin();
        Player.StartRoutine(Player.LoadMovie());
        // The tap comes while the movie is still being loaded, so the first status to be seen is
        // Pause, and a second later its time is still near 0.
        Tap();
        Until(() => Movie is { CurrentStatus: UIMovie.Status.Pause });
        Wait(1);
        Assert.InRange(Movie!.CurrentTime, 0, 0.1);
        Screens.SceneObject.GetComponentsInChildren<Common2ButtonDialog>()[0].OnClickCancel();
        Wait(0.5);
        Assert.Equal((UIMovie.Status.Play, true), (Movie.CurrentStatus, Menu.IsHideUI));
    }

    [Fact]
    public void A_damaged_one_is_named_once_and_left_out()
    {
        Player.Unload();
        // Replaces both the film and its description, so the three bytes fail as a film and not
        // because the stated length is wrong.
        Offer([1, 2, 3]);
        Begin();
        Player.StartRoutine(Player.LoadMovie());
        Until(() => Window.Words.Length > 0);
        Assert.Contains(name, Assert.Single(TakeErrors()));
        Assert.False(Menu.IsHideUI);
    }

    private void Offer(byte[] film)
    {
        var parts = new MovieBundleBuildData { totalbyte = film.Length, movieBundleDatas = { new MovieBundleData { usmFileName = "film.usm" } } };
        SafeFile.Write(Path.Join(folder, "film.usm.bytes"), film);
        SafeFile.Write(Path.Join(folder, "MovieBundleBuildData.json"), Encoding.UTF8.GetBytes(Json.Write(parts)));
    }
}
