namespace Velmo;

/// <summary>
/// An episode as it is played. Its steps come one after another; each names its kind, and a place in the list of that kind.
/// </summary>
public sealed class ScenarioSceneData
{
    /// <summary>Also its name in its bundle.</summary>
    public string ScenarioId = "";

    /// <summary>Whom the episode needs, in the order in which they are loaded.</summary>
    public ScenarioCharacterResourceSet[] AppearCharacters = [];

    /// <summary>Who stands there when it begins, to what music, and where.</summary>
    public ScenarioCharacterLayout[] FirstLayout = [];

    public string FirstBgm = "";
    public string FirstBackground = "";
    public ScenarioSnippet[] Snippets = [];
    public ScenarioSnippetTalk[] TalkData = [];
    public ScenarioSnippetCharacterLayout[] LayoutData = [];
    public ScenarioSnippetSpecialEffect[] SpecialEffectData = [];
    public ScenarioSnippetSound[] SoundData = [];

    /// <summary>Bundles that do not follow from all of this.</summary>
    public string[] NeedBundleNames = [];

    /// <summary>Bundles in which voices and sounds may lie.</summary>
    public string[] IncludeSoundDataBundleNames = [];
}
