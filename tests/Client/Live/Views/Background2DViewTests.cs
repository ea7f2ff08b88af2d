/*
 * Plays a whole live with a movie behind it and checks that picture and song keep the same time,
 * and that the live goes on without a movie. MakeMovie builds a small film, BeginWith puts it on
 * the test server, points the boot data at it and begins the live. AssertTogether then compares
 * the clock of the song with the frame that the movie shows. Steps of the game move both on.
 */
using System.Text;
using Velmo.Movie;

namespace Velmo.Client.Tests;

public sealed class Background2DViewTests : SoloLiveTest
{
    private const string Movie = "live/2dmode/velmo_mv/0007";

    [Fact]
    public void The_movie_stays_with_the_song_through_a_pause_a_retry_and_a_minimised_window()
    {
        BeginWith(MakeMovie());
        AssertTogether(Filler);

        StepTo(Filler + 1);
        // Sixty steps pass during the pause, and neither clock may move.
        Live.Pause();
        Step(60);
        AssertTogether(Filler + 1);
        Live.Retry();
        Step(5);
        AssertTogether(0);
        StepTo(2);
        AssertTogether(2);
        Game.Pause(); // The window is minimised.
        // Real time runs on while the window is away, but song and movie must both still stand at
        // 2 s afterwards.
        RealTime += 30;
        Game.Resume();
        Step(2);
        AssertTogether(2);
        StepTo(3);
        AssertTogether(3);
        Live.Exit();
        Step(2);
        // Leaving the live must also let go of the movie.
        Assert.False(MovieManager.Instance.IsMoviePreloaded(Movie));
    }

    [Fact]
    public void The_song_waits_for_its_movie()
    {
        BeginWith(MakeMovie(), isWhole: false);
        // Stops at the moment the live counts as loaded; the movie has to be there by then.
        Until(static () => SoloLive.Next.IsLoaded);
        Assert.True(MovieManager.Instance.IsMoviePreloaded(Movie));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("damaged")]
    [InlineData("no room on the disk")]
    public void A_movie_that_cannot_be_had_gives_way_to_the_still_picture(string fault)
    {
        byte[] movie = MakeMovie();
        if (fault == "damaged") movie[40] ^= 1;
        // An empty file under the folder's name keeps the folder from being made, so the movie
        // cannot be stored.
        if (fault == "no room on the disk") FileStore.Write(Path.Combine(Cache, "movie"), []);
        BeginWith(fault == "missing" ? null : movie);
        Assert.False(Game.Scenes.Roots.Select(static root => root.FindDeep("movieCamera")).First(static it => it is not null)!.ActiveSelf);
        Assert.False(MovieManager.Instance.IsMoviePreloaded(Movie));
        // The song starts at its usual place even without the movie.
        Assert.Equal(Filler, Live.currentAudioLatencyMusicTimeMs, 0.1f);
        Assert.Contains("velmo_mv/0007", Assert.Single(TakeErrors(), static line => !line.Contains("background/default"))); // Which is missing here, too.
    }

    private static byte[] MakeMovie()
    {
        // Ten pictures a second, 200 in all, make 20 s.
        var writer = new MovieWriter(32, 18, rateNumerator: 10);
        for (int i = 0; i < 200; i++) writer.Add(new MoviePicture(32, 18));
        return writer.ToArray();
    }

    private void BeginWith(byte[]? movie, bool isWhole = true)
    {
        if (movie is not null)
        {
            var parts = new MovieBundleBuildData { totalbyte = movie.Length, movieBundleDatas = [new() { usmFileName = "film.usm" }] };
            // The file on the server carries .bytes after the name that the build data gives.
            Server.Add(Movie, ("film.usm.bytes", movie), ("MovieBundleBuildData.json", Encoding.UTF8.GetBytes(Json.Write(parts))));
        }

        Server.Add("music/music_score/0007_01", ("easy.txt", []));
        LiveBootDataBase boot = User.FreeLiveBootData!;
        boot.MusicCategory = MusicCategory.mv_2d;
        // The number of the song leads to the names with 0007, for the movie as for the chart, so
        // they have to change together.
        boot.MusicData!.Music!.id = 7;
        Begin(isWhole: isWhole, view: Templates.Create("Live/View/Background2DView").GetComponent<Background2DView>()!);
    }

    /// <summary>Within a picture, and the frame of the game in which the next one comes.</summary>
    private void AssertTogether(float time)
    {
        Assert.Equal(time, Live.currentAudioLatencyMusicTimeMs, 0.1f);
        // Dividing by 10 undoes the rate set in MakeMovie.
        Assert.Equal(Live.currentAudioLatencyMusicTimeMs, MovieManager.Instance.GetFrameInfo(Movie)!.Value.FrameNumber / 10f, 0.12f);
    }
}
