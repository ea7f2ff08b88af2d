namespace Velmo;

/// <summary>Leads to all that has no place of its own. Its signs stand in the template.</summary>
public sealed class MenuDialog : Common1ButtonDialog
{
    [Part] private readonly MenuCell[] cells = null!;

    public void Setup()
    {
        foreach (MenuCell cell in cells) cell.Setup(type => CallAndClose(() => MenuTransition.Start(type)));
    }
}
