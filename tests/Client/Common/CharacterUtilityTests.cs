/*
 * Checks how CharacterUtility builds the cue name of a system voice and which characters may be
 * mirrored.
 */
namespace Velmo.Client.Tests;

public class CharacterUtilityTests : UITest
{
    [Theory]
    [InlineData("full", "none", "system_result_021_vokari_003")]
    [InlineData("full", "mastnine", "system_result_021_mastnine_003")]
    [InlineData("unit", "none", "system_result_021_003")]
    public void Names_the_cue_of_a_system_voice(string support, string unit, string cue)
    {
        ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice = true;
        SilentSounds.Load(cue);
        int finished = 0;

        CharacterUtility.PlaySystemVoice(new MasterGameCharacter { id = 21, supportUnitType = support }, unit, "result", 3, () => finished++);
        Step(10);

        Assert.Equal((cue, 1), (Assert.Single(Sounds), finished));
        // With additional voices off nothing is played, yet the callback must come at once,
        // without a frame: the sounds stay at one while finished rises to two. Callers that wait
        // for the voice would otherwise hang.
        ApplicationLocalSettings.LoadFromStorage().IsAdditionalVoice = false;
        CharacterUtility.PlaySystemVoice(new MasterGameCharacter(), unit, "result", 3, () => finished++);
        Assert.Equal((1, 2), (Sounds.Count, finished));
    }

    [Fact]
    public void Mirrors_all_but_the_virtual_singers()
    {
        // Character 99 is missing from the data and still counts as one that may be mirrored.
        MasterDataManager.Instance.Data.gameCharacters = new() { [21] = new() { unit = "vokari" }, [1] = new() { unit = "mastnine" } };

        Assert.Equal([false, true, true], new[] { 21, 1, 99 }.Select(CharacterUtility.IsEnabledFlipDisplay));
    }
}
