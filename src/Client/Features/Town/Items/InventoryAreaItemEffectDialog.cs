/*
 * Adds up the strengthening rates of area item levels and lists the sums in three groups: by unit,
 * by attribute and by character. Setup takes the player's own levels or a given collection, and
 * creates one cell per row through AddCell. The static EffectOn methods do the sums and need no
 * dialog, so other code can call them too.
 */
namespace Velmo;

/// <summary>How much everything in the town together strengthens the cards of each unit, colour and singer.</summary>
public sealed class InventoryAreaItemEffectDialog : Common1ButtonDialog
{
    /// <summary>
    /// Also the order of the rows. The value any has no row, because EffectOnAttribute already
    /// counts it towards each of these.
    /// </summary>
    private static readonly CardAttributeType[] searchAttributes =
        [CardAttributeType.cool, CardAttributeType.pure, CardAttributeType.mysterious, CardAttributeType.happy, CardAttributeType.cute];

    [Part] private readonly SceneObject unitContentRoot = null!;
    [Part] private readonly SceneObject attributeContentRoot = null!;
    [Part] private readonly SceneObject characterContentRoot = null!;

    /// <summary>With what the player owns now.</summary>
    public void Setup() => Setup(UserDataManager.Instance.AreaItemEffectList ?? []);

    /// <summary>
    /// Cells are added and none removed, so this is for one call per dialog. An empty collection
    /// still gives the rows, with sums of 0.
    /// </summary>
    public void Setup(IReadOnlyCollection<MasterAreaItemLevel> levels)
    {
        foreach (UnitType unit in UnitTabs.Order) AddCell(unitContentRoot, EffectOnUnit(levels, unit)).ShowUnit(unit);
        foreach (CardAttributeType attribute in searchAttributes) AddCell(attributeContentRoot, EffectOnAttribute(levels, attribute)).ShowAttribute(attribute);
        // A missing character table gives no rows in this group, and characters without a unit are
        // left out.
        foreach (MasterGameCharacter singer in (MasterDataManager.Instance.GetMasterGameCharacterMap()?.Values ?? Enumerable.Empty<MasterGameCharacter>())
                 .Where(static singer => singer.UnitType != UnitType.none))
            AddCell(characterContentRoot, EffectOnCharacter(levels, singer.id)).ShowCharacter(singer.id);
    }

    /// <summary>In percent. What helps one singer alone counts for nobody else.</summary>
    public static float EffectOnUnit(IEnumerable<MasterAreaItemLevel> levels, UnitType unit) =>
        Sum(levels.Where(row => row.targetGameCharacterId == 0 && (row.Type == UnitType.any || row.Type == unit)));

    /// <inheritdoc cref="EffectOnUnit"/>
    public static float EffectOnAttribute(IEnumerable<MasterAreaItemLevel> levels, CardAttributeType attribute) =>
        Sum(levels.Where(row => row.targetGameCharacterId == 0 && (row.AttributeType == CardAttributeType.any || row.AttributeType == attribute)));

    /// <summary>
    /// Takes only rows aimed at this character. With rates of 0.5 for any unit, 1 for the
    /// character's unit and 2 for the character, this gives 2, while EffectOnUnit gives 1.5.
    /// </summary>
    public static float EffectOnCharacter(IEnumerable<MasterAreaItemLevel> levels, int character) =>
        Sum(levels.Where(row => row.targetGameCharacterId == character));

    /// <summary>One decimal: sums of such rates have no more.</summary>
    private static float Sum(IEnumerable<MasterAreaItemLevel> levels) => MathF.Round(levels.Sum(CardUtility.GetAreaItemRate), 1);

    private static AreaItemEffectCell AddCell(SceneObject root, float effect)
    {
        var cell = Templates.Create<AreaItemEffectCell>(root);
        // The sum arrives rounded to one decimal, so 0.04 comes as 0 and is shown in gray.
        cell.ShowEffect(effect);
        return cell;
    }
}
