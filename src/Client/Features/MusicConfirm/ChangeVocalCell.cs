/*
 * Shows one version of a song in a list, locked or owned, and turns through its singers when there
 * are more than icons. Setup fills the cell and shows the first page; each later call of
 * UpdateCharacterIconPage, which ChangeVocalDialog makes on a timer, shows the next. A click goes
 * out through OnClick, and the mark changes only when IsOn is set from outside.
 */
namespace Velmo;

/// <summary>A version of a song: its name, and the faces of those who sing it.</summary>
public sealed class ChangeVocalCell : ListViewItem
{
    private const float BalloonMargin = 40, BalloonMin = 510, BalloonMax = 950;

    [Part] private readonly SceneObject onMark = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly CustomText balloonText = null!;
    [Part] private readonly RectTransform balloonBack = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly CustomText title = null!;
    [Part] private readonly CustomText names = null!;
    [Part] private readonly UIPartsCharacterIcon[] characterIcons = null!;
    private int[] singers = [];
    private int currentPageIndex;

    public Action<ChangeVocalCell>? OnClick { get; set; }

    public bool IsOn { set => onMark.SetActive(value); }

    public void Setup(MasterMusicVocal vocal, bool isOwned)
    {
        // Behind the balloon of a lock there is no room for faces; the names tell who they are.
        singers = !isOwned ? [] : [.. (vocal.characters ?? []).OrderBy(static it => it.seq).Select(static it => it.characterId)];
        title.Content = vocal.caption ?? "";
        names.Content = MusicUtility.GetVocalInfoStr(vocal, true);
        button.Enabled = isOwned;
        lockObject.SetActive(!isOwned);
        // The call below shows page 0 and already moves the index on to the next page.
        currentPageIndex = 0;
        UpdateCharacterIconPage();
        if (isOwned) return;
        balloonText.Content = MasterDataManager.Instance.GetMasterReleaseCondition(vocal.releaseConditionId)?.sentence ?? "";
        // The text must be set first, as its width is measured here: 300 wide gives 510, 600 gives
        // 640, 1000 gives 950.
        balloonBack.Size = balloonBack.Size with { X = Math.Clamp(balloonText.PreferredWidth + BalloonMargin, BalloonMin, BalloonMax) };
    }

    /// <summary>Shows the next singers where not all have room.</summary>
    public void UpdateCharacterIconPage()
    {
        int first = currentPageIndex * characterIcons.Length;
        for (int i = 0; i < characterIcons.Length; i++)
        {
            characterIcons[i].SceneObject.SetActive(first + i < singers.Length);
            if (first + i < singers.Length) characterIcons[i].Setup(singers[first + i], UIPartsCharacterIcon.Size.M);
        }

        // Rounds up: 5 singers on 3 icons make 2 pages, starting at singers 0 and 3, with one icon
        // hidden on the second. Without singers it stays at 1, as the remainder below cannot
        // divide by 0.
        int pages = Math.Max(1, (singers.Length + characterIcons.Length - 1) / characterIcons.Length);
        currentPageIndex = (currentPageIndex + 1) % pages;
    }

    public void OnClickButton() => OnClick?.Invoke(this);
}
