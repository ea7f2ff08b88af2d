/*
 * Loads a movie for each tutorial page, then opens the dialog and lets the player leaf through the
 * pages. Setup starts Load, which fills liveTutorialDataList in page order, and only its end calls
 * the base Open. From then on PageChanger calls OnCreateCell, which fills the cell, switches
 * movies and adapts the buttons. OK on the last page closes the dialog and starts Unload.
 */
using System.Globalization;

namespace Velmo;

/// <summary>How to catch notes: a page for each kind, where a movie shows it. It is seen once the movies are there.</summary>
public sealed class LiveTutorialDialog : Common2ButtonDialog
{
    /// <summary>
    /// The length of this array sets the number of pages; each entry needs a wording key
    /// MSG_LIVE_TUTORIAL_ with its number, counted from 1.
    /// </summary>
    private static readonly string[] moviePages = ["live_tutorial01", "live_tutorial02", "live_tutorial03", "live_tutorial04"];

    [Part] private readonly PageChanger pageChanger = null!;
    [Part] private readonly CustomButton leftButton = null!;
    [Part] private readonly CustomButton rightButton = null!;
    private readonly List<LiveTutorialCell.LiveTutorialData> liveTutorialDataList = [];
    private LiveTutorialCell.LiveTutorialData? current;
    /// <summary>
    /// No page has index -1, so the first cell counts as a change and starts its movie.
    /// </summary>
    private int currentPageIndex = -1;
    private Action? callback;

    /// <summary>Into which the movie of a page is copied.</summary>
    public Template MoveTexturePrefab { get; set; } = null!;

    /// <param name="callback">Runs when the player has closed the last page.</param>
    public void Setup(Action callback)
    {
        this.callback = callback;
        leftButton.OnClick.Add(OnClickCancel);
        rightButton.OnClick.Add(OnClickOK);
        Load().Forget();
    }

    /// <summary>Not before there is something to see.</summary>
    public override void Open()
    {
    }

    /// <summary>
    /// Cancel turns back a page instead of closing the dialog.
    /// </summary>
    public override void OnClickCancel() => pageChanger.Prev();

    public override void OnClickOK()
    {
        // With four pages, indices 0 to 2 turn the page and index 3 closes.
        if (pageChanger.PageIndex < moviePages.Length - 1)
        {
            pageChanger.Next();
            return;
        }

        CallAndClose(callback);
        Unload().Forget();
    }

    /// <summary>A page whose movie cannot be had shows its words alone.</summary>
    private async Task Load()
    {
        for (int page = 0; page < moviePages.Length; page++)
        {
            var movie = MoveTexturePrefab.Create(SceneObject).GetComponent<UIMovieRenderTexture>()!;
            // The movie object itself is not to be seen; the cell shows its texture.
            movie.Transform.LocalScale = Vector3.Zero;
            // Added before loading, so that a failed movie keeps its place and list index and page
            // index stay equal.
            liveTutorialDataList.Add(new(movie, WordingManager.Get(string.Create(CultureInfo.InvariantCulture, $"MSG_LIVE_TUTORIAL_{page + 1}"))));
            try
            {
                await movie.Load(AssetBundleNames.GetTutorialMovieName(moviePages[page]));
            }
            catch (Exception error)
            {
                LogUtility.LogException(error);
            }

            // The dialog may have been destroyed during the wait.
            if (!this.IsAlive()) return;
        }

        // Set before Setup, so that the first cells find it.
        pageChanger.OnCreateCell = OnCreateCell;
        pageChanger.Setup(moviePages.Length);
        base.Open();
    }

    private void OnCreateCell(PageChangerCell cell, int index)
    {
        ((LiveTutorialCell)cell).Setup(liveTutorialDataList[index]);
        // A cell made again for the same page does not restart its movie.
        if (index != currentPageIndex)
        {
            current?.MovieTexture.Stop().Forget();
            current = liveTutorialDataList[index];
            current.MovieTexture.Play(startFrame: 0, isLoop: true).Forget();
        }

        currentPageIndex = index;
        bool isLast = index == moviePages.Length - 1;
        negativeButton.Enabled = index > 0;
        leftButton.SceneObject.SetActive(index > 0);
        rightButton.SceneObject.SetActive(!isLast);
        positiveButtonLabel!.SetWordingText(isLast ? "WORD_CLOSE" : "WORD_NEXT");
    }

    private async Task Unload()
    {
        // The running movie is stopped before any is unloaded.
        if (current is not null) await current.MovieTexture.Stop();
        foreach (LiveTutorialCell.LiveTutorialData page in liveTutorialDataList) await page.MovieTexture.Unload();
    }
}
