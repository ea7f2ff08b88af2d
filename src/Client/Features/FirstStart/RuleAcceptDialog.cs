namespace Velmo;

/// <summary>Asks a new player to accept the rules of the house.</summary>
public sealed class RuleAcceptDialog : Common2ButtonDialog
{
    public void OnClickRule() => ScreenManager.Instance.Show1ButtonDialog<NotationDialog>();
}
