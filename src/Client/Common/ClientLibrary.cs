namespace Velmo;

/// <summary>Starts the common library for the client: the first thing that the program does.</summary>
public static class ClientLibrary
{
    /// <param name="dataFolder">Where the player's files are kept.</param>
    public static void Start(string dataFolder)
    {
        CommonLibrary.Start(dataFolder, Path.Join(dataFolder, "temporary"), log: EngineLog.Write);
        GameContext.RealTime = static () => Time.RealtimeSinceStartup;
        GameContext.BuiltInText = static path => Resources.Load<TextAsset>(path)?.Text;
        GameContext.BuiltInTexts = static folder => Resources.LoadAll<TextAsset>(folder).Select(asset => asset.Text);
        GameContext.Wording = WordingManager.Get;
        Sources.Renewed += WordingManager.Renew;
    }
}
