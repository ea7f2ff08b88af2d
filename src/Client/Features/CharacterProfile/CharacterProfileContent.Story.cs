namespace Velmo;

/// <content>In a short story everybody introduces themselves.</content>
public sealed partial class CharacterProfileContent
{
    [Part] private readonly CustomButton storyButton = null!;

    /// <summary>While a page turns, nobody begins a story.</summary>
    public void UpdateStoryButtonState(bool isShown) => storyButton.Interactable = isShown;

    public void OnClickStoryButton()
    {
        if (masterCharacterProfile?.scenarioId is not { } scenario) return;
        string story = AssetBundleNames.GetProfileStoryScenarioBundleName(), voices = AssetBundleNames.GetProfileStoryVoiceBundleName(scenario);
        StoryReadConfirmDialog.Ask(scenario, story, voices, existsVoice => ScenarioUtility.PlayScenario(story, existsVoice ? voices : "", scenario, null));
    }
}
