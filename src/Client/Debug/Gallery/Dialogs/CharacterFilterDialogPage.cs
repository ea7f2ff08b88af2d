/*
 * Opens the character filter with a range of character ids and the unit tabs in their usual order,
 * without mastnine.
 */
namespace Velmo;

/// <summary>Everybody but one unit.</summary>
public sealed class CharacterFilterDialogPage : DialogPage
{
    /// <summary>
    /// The second argument of Range is a count, so the ids run from 5 to 26.
    /// </summary>
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<CharacterFilterDialog>()!.Setup([.. Enumerable.Range(5, 22)], enalbeAll: false, [.. UnitTabs.Order.Where(static it => it != UnitType.mastnine)]);
}
