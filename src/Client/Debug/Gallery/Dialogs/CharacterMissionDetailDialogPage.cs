/*
 * Opens the detail of the last mission listed for character 2, so that list must not be empty.
 */
namespace Velmo;

/// <summary>A mission with one singer.</summary>
public sealed class CharacterMissionDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<CharacterMissionDetailDialog>()!.Setup(MissionLists.OfCharacter(2)[^1]);
}
