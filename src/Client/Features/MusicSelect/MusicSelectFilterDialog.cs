/*
 * Holds a filter and a sort order on two tabs and hands both back through one callback. Setup
 * keeps the callback and preselects the toggles; OK reads the choice from the toggle groups,
 * whichever tab is open.
 */
namespace Velmo;

/// <summary>Lets the player choose which songs a music select shows, and in which order.</summary>
public sealed class MusicSelectFilterDialog : Common2ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly CustomIndexToggleGroup filterGroup = null!;
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;
    private Action<MusicSelectFilterType, MusicSelectSortType>? onChosen;

    public enum PageIndex
    {
        Filter = 0,
        Sort = 1,
    }

    public void Setup(MusicSelectFilterType filterType, MusicSelectSortType sortType, PageIndex page, Action<MusicSelectFilterType, MusicSelectSortType> chosen)
    {
        onChosen = chosen;
        // Enum values serve as toggle indices, and OnClickOK casts them back, so the toggles must
        // stand in the order of the enum values.
        filterGroup.InitializeSelectIndex((int)filterType);
        sortGroup.InitializeSelectIndex((int)sortType);
        tabGroup.InitializeSelectIndex((int)page);
    }

    public override void OnClickOK() => CallAndClose(() =>
        onChosen?.Invoke((MusicSelectFilterType)filterGroup.SelectedIndex, (MusicSelectSortType)sortGroup.SelectedIndex));

    protected override void OnCreated()
    {
        base.OnCreated();
        tabGroup.OnSelectedIndexChanged += index =>
        {
            filterGroup.SceneObject.SetActive(index == (int)PageIndex.Filter);
            sortGroup.SceneObject.SetActive(index == (int)PageIndex.Sort);
        };
    }
}
