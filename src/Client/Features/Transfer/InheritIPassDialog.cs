/*
 * The two text parts are the only store: Setup writes id and password into them, and subclasses
 * read back just what is on the screen.
 */
namespace Velmo;

/// <summary>Shows what will open these data on another device.</summary>
public abstract class InheritIPassDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText inheritIdText = null!;
    [Part] private readonly CustomText passwordText = null!;

    protected string InheritId => inheritIdText.Content;

    protected string Password => passwordText.Content;

    public void Setup(string inheritId, string password) => (inheritIdText.Content, passwordText.Content) = (inheritId, password);
}
