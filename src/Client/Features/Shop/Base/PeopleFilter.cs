/*
 * Remembers which characters and units are chosen and lets the player change that in a dialog. Ask
 * opens it with the current choice, and its callback runs Take, which stores the new choice before
 * it calls onChanged.
 */
namespace Velmo;

/// <summary>Whose things a shop shows.</summary>
public sealed class PeopleFilter
{
    private const int Everybody = 26;

    private bool isAll = true;
    private UnitType[] units = [.. UnitTabs.Order];
    private CharacterFilterDialog? dialog;

    public int[] CharacterIds { get; private set; } = [.. Enumerable.Range(1, Everybody)];

    /// <summary>
    /// Goes by the count alone: 26 ids mean no filter, 25 mean one.
    /// </summary>
    public bool IsFiltering => CharacterIds.Length != Everybody;

    /// <param name="hasUnits">Whole units can be chosen as well.</param>
    public void Ask(string titleKey, bool hasUnits, Action onChanged)
    {
        dialog = ScreenManager.Instance.Show2ButtonDialog<CharacterFilterDialog>(() => Take(onChanged));
        if (dialog is null) return;
        dialog.Setup(CharacterIds, isAll, units);
        dialog.SetDialogTitle(WordingManager.Get(titleKey));
        if (!hasUnits) dialog.HideUnit();
    }

    private void Take(Action onChanged)
    {
        // With the dialog gone the old choice stays, and onChanged is not called.
        if (!dialog.IsAlive()) return;
        (CharacterIds, isAll, units) = (dialog.GetCheckedIds(), dialog.GetCheckedAll(), dialog.GetCheckedUnits());
        onChanged();
    }
}
