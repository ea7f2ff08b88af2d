/*
 * Checks tabs, the sort and filter buttons and the image tab. Cells are either called directly
 * through OnClick or pressed with a script of pointer actions given to Do. A test then compares
 * the callbacks that arrived with the sprites that Shown returns, so that the reported state and
 * the visible state are held together.
 */
namespace Velmo.Client.Tests;

public class UIPartsTabTests : WidgetTest
{
    [Fact]
    public void One_tab_of_a_list_is_chosen()
    {
        UIPartsTabList list = Make<UIPartsTabList>();
        ((RectTransform)list.Transform).Size = new Vector2(320, 900);
        UIPartsTabListTextCell.TextViewData[] data = [.. Enumerable.Range(0, 4).Select(id => new UIPartsTabListTextCell.TextViewData(id, $"Tab {id}"))];
        List<int> chosen = [];
        // Set before Initialize, so that the list of chosen ids would also show a report of the
        // first selection; none is expected.
        list.OnSelectCell = it => chosen.Add(it.Id);
        list.Initialize(data, data[1]);
        Assert.Equal("tab_nomal_lgn tab_selected_yw tab_nomal_lgn tab_nomal_lgn", Shown(list, "image"));

        // Tab 1 is already chosen, so this click reports nothing; the click on tab 3 does, and
        // moves the yellow sprite there.
        data[1].cell!.OnClick();
        data[3].cell!.OnClick();

        Assert.Equal([3], chosen);
        Assert.Equal("tab_nomal_lgn tab_nomal_lgn tab_nomal_lgn tab_selected_yw", Shown(list, "image"));
        Assert.Equal("Tab 0 Tab 1 Tab 2 Tab 3", Shown(list, "text"));
    }

    [Fact]
    public void A_tab_of_a_unit_shows_its_logo_or_a_word()
    {
        UIPartsTabListUnitLogoCell cell = Make<UIPartsTabListUnitLogoCell>();
        // The same cell is set up twice: none shows the word and no logo, then fernhouse must
        // bring the logo and clear the word.
        cell.Setup(new UIPartsTabListUnitLogoCell.LogoViewData(0, UnitType.none, "All"), null);
        Assert.Equal(("", "All"), (Shown(cell, "logoLoader"), Shown(cell, "text")));
        cell.Setup(new UIPartsTabListUnitLogoCell.LogoViewData(1, UnitType.fernhouse, ""), null);
        Assert.Equal(("logo_fernhouse", ""), (Shown(cell, "logoLoader"), Shown(cell, "text")));
    }

    [Fact]
    public void Buttons_turn_the_order_and_show_whether_a_filter_is_set()
    {
        UIPartsSortOder order = Make<UIPartsSortOder>();
        List<SortOrderBy> orders = [];
        order.Setup(SortOrderBy.Asc, orders.Add);
        Do("press 0 0, release, wait 0.2, press 0 0, release");
        Assert.Equal([SortOrderBy.Desc, SortOrderBy.Asc], orders);
        // Both buttons are pressed at 0 0, so the first has to be gone before the second is made,
        // or it could take the press.
        order.SceneObject.DestroyImmediate();

        UIPartsFilterButton filter = Make<UIPartsFilterButton>();
        int clicks = 0;
        filter.Setup(false, () => clicks++);
        // Setting Filter changes the picture from off to on without calling the click callback.
        filter.Filter = true;
        Assert.Equal((0, "", Icon.Parse("list-filter").ToString()), (clicks, Shown(filter, "offImage"), Shown(filter, "onImage")));
        Do("wait 0.2, press 0 0, release");
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// The press type affects the scale while the finger is down: 0.95 for Scale, unchanged for
    /// None. In both cases the release turns the tab on, changes its background and leaves the
    /// scale at 1.
    /// </summary>
    [Theory]
    [InlineData(UIPartsTabImage.PressActionType.Scale, 0.95f)]
    [InlineData(UIPartsTabImage.PressActionType.None, 1)]
    public void An_image_tab_answers_the_finger_and_its_toggle(UIPartsTabImage.PressActionType press, float scale)
    {
        UIPartsTabImage tab = Make<UIPartsTabImage>();
        tab.PressType = press;
        Assert.Equal("bg_tab_dbl", Shown(tab, "backgroundImage"));

        Do("press 0 0, wait 0.2");
        Assert.Equal(scale, tab.Transform.LocalScale.X, 0.001f);
        Do("release, wait 0.2");
        Assert.Equal((1, "bg_tab_yw", true), (tab.Transform.LocalScale.X, Shown(tab, "backgroundImage"), tab.IsOn));
    }
}
