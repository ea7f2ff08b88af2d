/*
 * Sets up faces, effects, logos, stars and music levels with fixed sample values. The faces in the
 * two containers are made from templates, one for each character that has a colour; the other
 * widgets are already on the page and are only filled. Several loops turn a place in an array into
 * an enum value, so the order and number of those widgets must agree with the enum. After the
 * first frame only the unit changer still acts, by way of its callback.
 */
namespace Velmo;

/// <summary>Faces, attributes, units, stars and levels.</summary>
public sealed class PeoplePage : SignedInPage
{
    [Part] private readonly RectTransform all = null!;
    [Part] private readonly RectTransform small = null!;
    [Part] private readonly UIPartsCharacterIcon[] sized = null!;
    [Part] private readonly UIPartsCharacterIcon[] special = null!;
    [Part] private readonly UIPartsCharacterIconAndCheckBox[] choice = null!;
    [Part] private readonly UIPartsCharacterEffectCell characterEffect = null!;
    [Part] private readonly UIPartsAttributeEffectCell attributeEffect = null!;
    [Part] private readonly UIPartsUnitEffectCell[] unitEffect = null!;
    [Part] private readonly UIPartsAttributeIcon[] attribute = null!;
    [Part] private readonly UIPartsLogoThumbnail[] unit = null!;
    [Part] private readonly UIPartsLogoCell card = null!;
    [Part] private readonly UIPartsRarity[] stars = null!;
    [Part] private readonly UIPartsMusicLevelUnit[] level = null!;
    [Part] private readonly UIPartsCostumeUnitChanger changer = null!;

    protected override void OnFirstFrame()
    {
        foreach (int id in ColorUtility.CHARACTER_COLORS.Keys)
        {
            Templates.Create<UIPartsCharacterIcon>(all.SceneObject).Setup(id, UIPartsCharacterIcon.Size.L);
            // The small faces stop at character 13, while the large ones go through all the keys.
            if (id <= 13) Templates.Create<UIPartsCharacterSmallIcon>(small.SceneObject).Setup(id);
        }

        // The place is the size: entry 0 shows size value 0, entry 1 the next. A longer array than
        // there are sizes would cast to values that have no name.
        for (int i = 0; i < sized.Length; i++) sized[i].Setup(13, (UIPartsCharacterIcon.Size)i);
        special[0].Mob(UIPartsCharacterIcon.Size.M);
        // Starts at 1 because entry 0 is the mob above. Entry 1 gets unit value 2, entry 2 gets 3,
        // and so on.
        for (int i = 1; i < special.Length; i++) special[i].Setup(21, UIPartsCharacterIcon.Size.M, SupportUnitType.full, (UnitType)(i + 1));

        (choice[0].CharacterId, choice[0].Check) = (5, true);
        (choice[1].CharacterId, choice[1].Check) = (8, false);
        characterEffect.Setup(13, 12.5f);
        attributeEffect.Setup(CardAttributeType.happy, 15);
        unitEffect[0].Setup((int)UnitType.mastnine, 5);
        unitEffect[1].Setup((int)UnitType.any, 0);
        // Value 0 is left out: the first icon shows attribute 1. The logos below count in the same
        // way.
        for (int i = 0; i < attribute.Length; i++) attribute[i].Setup((CardAttributeType)(i + 1));
        for (int i = 0; i < unit.Length; i++) unit[i].Setup((UnitType)(i + 1), UIPartsLogoThumbnail.LogoThumbnailSize.SmailOutline);

        card.Setup(1);
        stars[0].SetUp(1);
        stars[1].SetUp(2);
        string[] difficulties = ["easy", "normal", "hard", "expert", "master"];
        int[] levels = [6, 11, 16, 24, 29];
        // Names and levels are paired by place, so entry 3 is expert at 24. Five entries at most,
        // or both arrays run out.
        for (int i = 0; i < level.Length; i++) level[i].Setup(difficulties[i], levels[i]);
        changer.Setup(UnitType.mastnine);
        // The first logo from the loop above is set anew whenever the changer reports another
        // unit.
        changer.OnChangeUnitType = type => unit[0].Setup(type, UIPartsLogoThumbnail.LogoThumbnailSize.SmailOutline);
    }
}
