/*
 * Fills the page's lists and page changers with made-up content once, on the first frame, and
 * leaves the rest to the widgets. The lists go from 5 items to 100,000, to show that length and
 * place do not matter. Each page changer gets one way of turning, and the marquees are switched on
 * last.
 */
namespace Velmo;

/// <summary>Lists in rows, in a grid, sideways and without an end; pages that turn; names that run.</summary>
public sealed class ListsPage : SignedInPage
{
    [Part] private readonly ListView songs = null!;
    [Part] private readonly ListView grid = null!;
    [Part] private readonly ListView sideways = null!;
    [Part] private readonly RepeatListVew endless = null!;
    [Part] private readonly PageChanger[] pages = null!;
    [Part] private readonly UIPartsMarquee alone = null!;
    [Part] private readonly UIPartsMarqueeGroup group = null!;

    protected override void OnFirstFrame()
    {
        songs.CreateViewItem(100_000);
        songs.SetContentFirstIndex(99_000);
        // Numbers run from 1 to 26 and start over: place 0 gives 1, place 25 gives 26, place 26
        // gives 1 again, and the last, 999, gives 12.
        int[] people = [.. Enumerable.Range(0, 1000).Select(static i => 1 + (i % 26))];
        grid.Fill(people, static (UIPartsCharacterIcon face, int person) => face.Setup(person, UIPartsCharacterIcon.Size.L));
        sideways.CreateViewItem(26);
        endless.CreateViewItem(5);

        PageChanger.ChangeMode[] modes = [PageChanger.ChangeMode.AutoInterval, PageChanger.ChangeMode.Tap, PageChanger.ChangeMode.Swipe, PageChanger.ChangeMode.Flick];
        // There are four modes, so pages may hold four changers at most; a fifth would read past
        // the end of modes.
        for (int i = 0; i < pages.Length; i++)
        {
            string name = modes[i] == PageChanger.ChangeMode.AutoInterval ? "By itself" : $"{modes[i]}";
            pages[i].Mode = modes[i];
            pages[i].Setup(null, (cell, page) => ((GalleryBanner)cell).Show(name, page), pageNum: 5, initPageIndex: i);
        }

        alone.EnableMarquee = true;
        group.EnableMarquee = true;
    }
}
