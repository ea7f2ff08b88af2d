namespace Velmo;

/// <summary>Whom the first challenge shall open.</summary>
public sealed class ChallengeLiveCharacterSelectDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<ChallengeLiveCharacterSelectDialog>(null)!.Setup(1);
}
