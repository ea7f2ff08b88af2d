/*
 * Opens the exchange result on two fixed tables, so nothing has to be exchanged first.
 */
namespace Velmo;

public sealed class WaitingRoomExchangeResultDialogPage : DialogPage
{
    /// <summary>
    /// Both tables have the same two materials as keys, with amounts of their own.
    /// </summary>
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<WaitingRoomExchangeResultDialog>()!.Setup(
        new() { [MasterMaterial.HEART_PIECE] = 120, [MasterMaterial.SINGING_HEART] = 12 },
        new() { [MasterMaterial.HEART_PIECE] = 1340, [MasterMaterial.SINGING_HEART] = 3 });
}
