/*
 * Checks the widgets that show singers, cards and units: faces, effects, stars, logos and the unit
 * changer. The constructor enters PeopleTables before each test case, because the widgets look ids
 * up in those shared tables. Each test then sets up a widget by id or enum value and compares the
 * sprite names and texts that Shown returns.
 */
namespace Velmo.Client.Tests;

public class UIPartsPeopleTests : WidgetTest
{
    public UIPartsPeopleTests() => PeopleTables.Enter();

    /// <summary>
    /// Character 21 gets an ending for the unit it supports: _3 for fernhouse and _5 for
    /// lampwright, but none for vokari, which is its own unit in the table. Id 0 takes the empty
    /// picture. The scale follows from the size alone.
    /// </summary>
    [Theory]
    [InlineData(13, UIPartsCharacterIcon.Size.M, SupportUnitType.none, UnitType.none, "chr_ts_13", 0.6718f)]
    [InlineData(21, UIPartsCharacterIcon.Size.M, SupportUnitType.full, UnitType.fernhouse, "chr_ts_21_3", 0.6718f)]
    [InlineData(21, UIPartsCharacterIcon.Size.S, SupportUnitType.full, UnitType.lampwright, "chr_ts_21_5", 0.3f)]
    [InlineData(21, UIPartsCharacterIcon.Size.Shop, SupportUnitType.full, UnitType.vokari, "chr_ts_21", 0.4f)]
    [InlineData(0, UIPartsCharacterIcon.Size.WorldMap, SupportUnitType.none, UnitType.none, "chr_ts_empty", 0.62f)]
    public void A_face_has_its_picture_and_size(
        int id, UIPartsCharacterIcon.Size size, SupportUnitType support, UnitType unit, string sprite, float scale)
    {
        UIPartsCharacterIcon icon = Make<UIPartsCharacterIcon>();
        // Puts the icon in another state first, so that Setup has to replace the picture and scale
        // on a cell already in use.
        icon.Mob();

        icon.Setup(id, size, support, unit);

        Assert.Equal((sprite, scale), (Shown(icon, "iconImage"), icon.Transform.LocalScale.X));
    }

    /// <summary>
    /// A plus sign is added above zero only; the minus comes with the number itself, and fractions
    /// are kept.
    /// </summary>
    [Theory]
    [InlineData(0, "0%")]
    [InlineData(15, "+15%")]
    [InlineData(12.5f, "+12.5%")]
    [InlineData(-3, "-3%")]
    public void An_effect_is_told_in_percent(float effect, string text)
    {
        UIPartsCharacterEffectCell cell = Make<UIPartsCharacterEffectCell>();
        cell.Setup(13, effect);
        Assert.Equal(text, Shown(cell, "effectText"));
    }

    /// <summary>
    /// Card 99 is in no table: stars and name stay empty, and the two widgets together log two
    /// errors.
    /// </summary>
    [Theory]
    [InlineData(1, "icon_rarity icon_rarity icon_rarity", "Mika Sato", 0)]
    [InlineData(2, "icon_rarity_4 icon_rarity_4 icon_rarity_4 icon_rarity_4", "Orren", 0)]
    [InlineData(99, "", "", 2)]
    public void A_card_has_stars_and_a_singer(int card, string stars, string name, int errors)
    {
        UIPartsRarity rarity = Make<UIPartsRarity>();
        UIPartsLogoCell cell = Make<UIPartsLogoCell>();

        rarity.SetUp(card);
        cell.Setup(card);

        Assert.Equal((stars, name, errors), (Shown(rarity, "rarities"), Shown(cell, "name"), TakeErrors().Length));
    }

    [Fact]
    public void Signs_without_a_picture_stay_as_they_are_or_become_a_word()
    {
        UIPartsAttributeIcon icon = Make<UIPartsAttributeIcon>();
        icon.Setup(CardAttributeType.pure);
        // There is no picture for any, so the icon keeps the one from the call before.
        icon.Setup(CardAttributeType.any);
        Assert.Equal("icon_attribute_pure", Shown(icon, "attribute"));

        UIPartsLogoThumbnail logo = Make<UIPartsLogoThumbnail>();
        logo.Setup(UnitType.mastnine, default);
        Assert.Equal(("logo_mastnine", ""), (Shown(logo, "logo"), Shown(logo, "any")));
        // For any, the logo picture is emptied and the text component is switched on in its place.
        logo.Setup(UnitType.any, default);
        Assert.Equal("", Shown(logo, "logo"));
        Assert.True(logo.GetComponentInChildren<CustomText>()!.Enabled);
    }

    [Fact]
    public void Units_come_one_after_another()
    {
        UIPartsCostumeUnitChanger changer = Make<UIPartsCostumeUnitChanger>();
        List<UnitType> units = [];
        changer.OnChangeUnitType = units.Add;

        // Setup sets the starting unit without reporting it: the list below holds three entries
        // for three clicks. Two clicks step from lampwright to tockthread and on to vokari, while
        // OnClickUnit jumps to a unit given by its enum name.
        changer.Setup(UnitType.lampwright);
        changer.OnClickChangerButton();
        changer.OnClickChangerButton();
        changer.OnClickUnit("mastnine");

        Assert.Equal([UnitType.tockthread, UnitType.vokari, UnitType.mastnine], units);
    }
}
