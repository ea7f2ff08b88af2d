/*
 * Tests the card list as a screen: its order, its filter and the dialogs that set them. The
 * choices must outlast a change of screen and be written to the local settings, so the main test
 * leaves for the home screen and returns through Reopen. Clicks are made by invoking the buttons'
 * events, without a pointer.
 */
namespace Velmo.Client.Tests;

public sealed class ScreenLayerCardListTests : ScreenTest
{
    public ScreenLayerCardListTests()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        CardTables.Load();
    }

    /// <summary>
    /// Looked up on each use, because the screen may have built another list after Reopen.
    /// </summary>
    private CardList List => Manager.GetLayerComponent<ScreenLayerCardList>(MenuScreenType.CardList)!.SceneObject.GetComponentInChildren<CardList>()!;

    private string Shown => string.Join(' ', List.CellDataList.Select(static card => card.CardId));

    [Fact]
    public void The_list_opens_as_the_player_has_left_it()
    {
        // One card differs in its attribute, and the times follow the ids. The newest first is
        // therefore 5 4 3 2 1, and a filter for "cute" leaves out just card 4.
        MasterDataManager.Instance.Data.cards![4].attr = "cool";
        foreach (UserCard card in UserDataManager.Instance.CardMap!.Values) card.createdAt = card.cardId;
        Reopen();
        Assert.Equal("5 4 3 2 1", Shown);

        List.SceneObject.GetComponentInChildren<UIPartsSortOder>()!.SceneObject.GetComponent<CustomButton>()!.OnClick.Invoke();
        Assert.Equal("1 2 3 4 5", Shown);
        List.SceneObject.GetComponentInChildren<UIPartsFilterButton>()!.SceneObject.GetComponent<CustomButton>()!.OnClick.Invoke();
        var dialog = Manager.SceneObject.GetComponentInChildren<NewCardListFilterDialog>()!;
        // Index 1 is the first attribute, "cute"; the result below shows that 4 is gone.
        dialog.SceneObject.GetComponentsInChildren<CustomIndexToggleGroup>().First(static group => group.Name == "filterAttributeGroup").SelectedIndex = 1;
        dialog.OnClickOK();
        Assert.Equal("1 2 3 5", Shown);
        Assert.True(PersistentDataUtility.Load<ApplicationLocalSettings>() is { CardListSortFilterConfig.FilterAttribute: not FilterAttribute.All }, "The filter is not kept on the device");

        Reopen();
        Assert.Equal("1 2 3 5", Shown);
        TakeErrors(); // No pictures.
    }

    [Fact]
    public void One_dialog_filters_and_sorts()
    {
        var dialog = Manager.Show2ButtonDialog<CardListFilterDialog>()!;
        // The attribute is not given and must come back as All, so the dialog returns what it was
        // set up with and adds nothing.
        dialog.Setup(new() { FilterUnit = FilterUnit.Unit3, SortKey = SortKey.Level }, isChallengeLive: false);
        Assert.True(dialog.SettingResult is { FilterUnit: FilterUnit.Unit3, FilterAttribute: FilterAttribute.All, SortKey: SortKey.Level });
    }

    /// <summary>
    /// Goes by way of the home screen so that the list is truly opened again. The 60 steps after
    /// each change let it finish.
    /// </summary>
    private void Reopen()
    {
        Manager.ChangeUIScreen(MenuScreenType.Home);
        Step(60);
        Manager.ChangeUIScreen(MenuScreenType.CardList);
        Step(60);
    }
}
