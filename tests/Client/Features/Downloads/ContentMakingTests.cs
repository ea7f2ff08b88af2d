/*
 * Plays the title scene while songs and pictures are still being made, with a job whose end the
 * test decides. The job reports 37 percent and returns the task of `work`, so the test can hold
 * it, let it fail and finally complete it. The title has to show the progress, offer another try
 * and move on without a further tap.
 */
namespace Velmo.Client.Tests;

public class ContentMakingTests : ServedTest
{
    [Fact]
    public void Whoever_taps_the_title_early_sees_how_far_the_songs_are_and_goes_on_by_itself()
    {
        StartServer();
        using PlayedGame game = Play("Title");
        TaskCompletionSource work = new();
        ContentMaking.Current = new ContentMaking(tell =>
        {
            tell(0.37f, "place to walk in area01");
            return work.Task;
        });
        try
        {
            ContentMaking.Current.Start();
            game.UntilSeen("Tap to start");
            game.UntilSeen("Painting the harbour · a few minutes");
            game.Tap();
            game.Tap();
            game.UntilSeen("I agree");
            game.Wait(0.3);
            game.Tap("I agree");
            game.UntilSeen("37.00%");
            Assert.DoesNotContain("News", game.Texts);
            game.Wait(5);
            Assert.Equal("Title", game.Scene);

            TaskCompletionSource failed = work;
            // The job reads `work` when it starts, so the fresh source must be there before the
            // failure makes a new try possible.
            work = new TaskCompletionSource();
            failed.SetException(new InvalidDataException("The disk is full"));
            game.UntilSeen("The songs and pictures could not be made.");
            game.Wait(0.3);
            game.Tap("Try again");
            game.Wait(1);
            Assert.Equal("Title", game.Scene);

            work.SetResult();
            game.Until(() => game.Scene == "OutGame");
        }
        finally
        {
            // `Current` is static and would otherwise reach later tests.
            ContentMaking.Current = null;
        }
    }
}
