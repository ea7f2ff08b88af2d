using System.Diagnostics.CodeAnalysis;

namespace Velmo.Engine;

/// <summary>
/// Decodes a movie on a thread of its own, a few pictures ahead. Pictures are counted on through all rounds of a loop, so a seam is a picture
/// like any other.
/// </summary>
internal sealed class MovieFeeder : IDisposable
{
    private const int Ahead = 4;

    private readonly MovieFile movie;
    private readonly Lock door = new();
    private readonly AutoResetEvent work = new(false);
    private readonly Queue<(long Number, MoviePicture Picture)> ready = new(Ahead);
    private readonly Stack<MoviePicture> free = new(Ahead + 1);
    private long next;
    private int turn;
    private bool loops;
    private bool isEnding;

    private volatile Exception? failure;

    public MovieFeeder(MovieFile movie)
    {
        this.movie = movie;
        // One more than wait: it is on the screen.
        for (int i = 0; i <= Ahead; i++) free.Push(new MoviePicture(movie.Info.Width, movie.Info.Height));
        new Thread(Run) { Name = "Movie", IsBackground = true }.Start();
    }

    /// <summary>Why a picture could not be read. None follows.</summary>
    public Exception? Failure => failure;

    /// <summary>Whether the first picture follows the last.</summary>
    public void SetLoop(bool isLoop)
    {
        lock (door) loops = isLoop;
        work.Set();
    }

    /// <summary>Goes on from another picture. What was ready is of no use any more.</summary>
    public void Seek(long number)
    {
        lock (door)
        {
            next = number;
            turn++;
            while (ready.TryDequeue(out var old)) free.Push(old.Picture);
        }

        work.Set();
    }

    /// <summary>The newest picture that is due. None while the one on the screen is, or when the thread is late.</summary>
    /// <param name="shown">What was taken before; it is used again for a later picture.</param>
    public bool TryTake(long due, MoviePicture? shown, [NotNullWhen(true)] out MoviePicture? picture)
    {
        picture = null;
        lock (door)
        {
            while (ready.TryPeek(out var first) && first.Number <= due)
            {
                if (picture is not null) free.Push(picture);
                picture = ready.Dequeue().Picture;
            }

            if (picture is not null && shown is not null) free.Push(shown);
            // Nobody would see what is late already.
            if (ready.Count == 0) next = Math.Max(next, loops ? due : Math.Min(due, movie.Info.TotalFrames - 1));
        }

        if (picture is null) return false;
        work.Set();
        return true;
    }

    /// <summary>The thread closes the file when it has come to its end: nobody waits for it.</summary>
    public void Dispose()
    {
        lock (door) isEnding = true;
        work.Set();
    }

    private void Run()
    {
        using (movie)
        {
            try
            {
                while (Feed()) work.WaitOne();
            }
            catch (Exception error)
            {
                // Also a disk that was pulled out.
                failure = error;
            }
        }
    }

    /// <summary>Decodes as long as there is room.</summary>
    /// <returns>Whether more may be wanted later.</returns>
    private bool Feed()
    {
        while (true)
        {
            long number;
            int began;
            MoviePicture? picture;
            lock (door)
            {
                if (isEnding) return false;
                if (!loops && next >= movie.Info.TotalFrames || !free.TryPop(out picture)) return true;
                (number, began) = (next, turn);
            }

            movie.Read((int)(number % movie.Info.TotalFrames), picture);
            lock (door)
            {
                // Somebody has jumped meanwhile.
                if (began != turn)
                {
                    free.Push(picture);
                    continue;
                }

                ready.Enqueue((number, picture));
                next = Math.Max(next, number + 1);
            }
        }
    }
}
