/*
 * Follows a movie from a bundle on the test server through the joined file in the cache to a
 * picture on the screen. Offer cuts the film into parts and serves them with a list, PreLoad drops
 * the loaded bundle and has the manager fetch and join it, and UIMovieTexture then plays the
 * result. The tests use one Key, so an Offer must come before the PreLoad or Load that is to see
 * it. Finish waits for a task and lets its exception through.
 */
using Velmo.Movie;
using Velmo.Movie.Player;
using Velmo.Shared;

namespace Velmo.Client.Tests.Media;

public class MovieManagerTests : DeliveryTest
{
    private const string Key = "live/2dmode/original_mv/0007";

    /// <summary>
    /// Twelve pictures at ten a second last 1.2 s, which is the total time expected of the player.
    /// </summary>
    private static readonly byte[] Film = MakeFilm(64);

    private static MovieManager Movies => MovieManager.Instance;

    private string File => Path.Combine(Cache, "movie", Key, "waves.usm");

    [Fact]
    public void Parts_are_joined_in_the_order_of_the_list_and_a_whole_file_is_played_without_them()
    {
        // The numbers 3, 1, 2 disagree with the order of the list on purpose. Joining by number
        // would put the first piece last and the bytes would differ from Film.
        Offer(Film, "waves.usm", 3, 1, 2);
        Assert.True(PreLoad());
        Assert.Equal(Film, System.IO.File.ReadAllBytes(File));
        Assert.Equal(12, Movies.GetMovieInfo(Key)!.TotalFrames);

        // Its length alone counts, so these parts are never asked for.
        AssetManager.Instance.DisposeImmediate(Key, true);
        Assert.True(PreLoad());
        // An unchanged write time shows that the third PreLoad left the whole file alone instead
        // of writing the same bytes again.
        DateTime written = System.IO.File.GetLastWriteTimeUtc(File);
        Assert.True(PreLoad());
        Assert.Equal(written, System.IO.File.GetLastWriteTimeUtc(File));

        // A file of 100 bytes has the wrong length and must be replaced. The stray file beside it
        // must go as well, as a single file is expected in the folder.
        SafeFile.Write(File, Film[..100]);
        SafeFile.Write(File + ".old.usm", Film);
        Assert.True(PreLoad());
        Assert.Equal(Film, System.IO.File.ReadAllBytes(File));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(File)!));
    }

    [Fact]
    public void A_movie_plays_to_its_end_and_who_waits_for_a_stopped_one_is_not_called()
    {
        Offer(Film, "waves.usm", 1);
        Open();
        var movie = new SceneObject("Movie", isRect: true).AddComponent<UIMovieTexture>();
        Task loading = movie.Load(Key);
        // The check stands inside the condition so that it runs at each look while the movie
        // loads, not only once at the end.
        Until(() =>
        {
            Assert.True(!movie.TargetGraphic.Enabled || Movies.Status(Key) == MovieStatus.Ready, "It shows before its first picture");
            return loading.IsCompleted;
        });
        Assert.Equal((UIMovie.Status.Ready, true), (movie.CurrentStatus, movie.TargetGraphic.Enabled));
        Assert.Equal(1.2f, movie.TotalTime, 0.001f);

        int ends = 0;
        // Twelve steps of a sixtieth make 0.2 s, and starting at picture 2 adds 0.2 s, hence 0.4
        // s. The tolerance is about one picture.
        Task end = movie.Play(2, isLoop: false, () => ends++);
        Step(12);
        Assert.Equal(0.4f, movie.CurrentTime, 0.101f);
        Until(() => end.IsCompleted);
        Assert.Equal((1, UIMovie.Status.Ready), (ends, movie.CurrentStatus));

        end = movie.Play(0, isLoop: true, () => ends++);
        // 200 steps are about 3.3 s, more than two passes of 1.2 s, so an end would have shown if
        // looping failed.
        Step(200);
        Assert.False(end.IsCompleted);
        Finish(movie.Stop());
        Until(() => end.IsCanceled);
        Assert.Equal(1, ends);

        Finish(movie.Unload());
        Assert.False(movie.TargetGraphic.Enabled);
        Assert.False(Movies.IsMoviePreloaded(Key));
        // With the movie unloaded, Play must still complete and call back, or whoever waits for
        // the end would hang.
        Finish(movie.Play(0, isLoop: true, () => ends++));
        Assert.Equal(2, ends);
    }

    [Fact]
    public void What_cannot_be_fetched_joined_or_read_leaves_nothing_behind()
    {
        Server.Failures[Key] = 4;
        Offer(Film, "waves.usm", 1);
        Assert.False(PreLoad());

        // The part numbered -1 is listed but not served, so the join fails and no half-written
        // file may remain.
        Offer(Film, "waves.usm", 1, -1);
        Assert.IsType<InvalidDataException>(Record.Exception(() => PreLoad()));
        Assert.False(System.IO.File.Exists(File));

        Offer(Film, "../0008/waves.usm", 1);
        Assert.IsType<InvalidDataException>(Record.Exception(() => PreLoad()));

        // Offer takes the total from the shortened film, so the length agrees with the list and
        // the fault shows only when the movie is read.
        Offer(Film[..^1], "waves.usm", 1);
        Assert.Equal(Key, Assert.IsType<MoviePlayerException>(Record.Exception(() => PreLoad())).Key);
        Assert.Contains(TakeErrors(), line => line.Contains(File));
        Assert.False(Movies.IsMoviePreloaded(Key));
        Assert.Equal(MovieStatus.Error, Movies.Status(Key));
        // Finish would throw if preparing a movie in the error state failed.
        Finish(Movies.Prepare(Key));
    }

    private static byte[] MakeFilm(int size)
    {
        var writer = new MovieWriter(size, size, rateNumerator: 10);
        for (int i = 0; i < 12; i++) writer.Add(new MoviePicture(size, size));
        return writer.ToArray();
    }

    /// <summary>Cuts a movie into parts.</summary>
    /// <param name="indices">What each part's number says. One that is negative is listed and missing.</param>
    private void Offer(byte[] film, string name, params int[] indices)
    {
        // Adding one makes the parts cover the film in spite of integer division: 100 bytes in
        // three parts give 34, 34 and 32, the last cut short by Math.Min.
        int length = film.Length / indices.Length + 1;
        var list = new MovieBundleBuildData { totalbyte = film.Length };
        List<(string, byte[])> files = [];
        for (int i = 0; i < indices.Length; i++)
        {
            string part = i == 0 ? name : $"part{i}.usm";
            list.movieBundleDatas.Add(new MovieBundleData { index = indices[i], usmFileName = part });
            if (indices[i] >= 0) files.Add((Path.GetFileName(part) + ".bytes", film[(i * length)..Math.Min(film.Length, (i + 1) * length)]));
        }

        files.Add(("MovieBundleBuildData.asset", System.Text.Encoding.UTF8.GetBytes(Json.Write(list))));
        // A fresh hash sets this offer apart from earlier ones under the same key.
        Server.Add(Key, [.. files]).hash = Guid.NewGuid().ToString("N");
    }

    private bool PreLoad()
    {
        AssetManager.Instance.DisposeImmediate(Key, true);
        Open();
        return Finish(Movies.PreLoad(Key, new SceneObject("Host")));
    }

    private void Finish(Task task)
    {
        Until(() => task.IsCompleted);
        // GetResult rethrows the task's own exception, where Wait would wrap it in an
        // AggregateException and break the type checks.
        task.GetAwaiter().GetResult();
    }

    private T Finish<T>(Task<T> task)
    {
        // The cast picks the overload without a result. Without it this method would call itself
        // endlessly.
        Finish((Task)task);
        return task.Result;
    }
}
