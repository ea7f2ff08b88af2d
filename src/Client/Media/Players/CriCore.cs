using System.Text.Json;
using Velmo;

namespace Kt.CRI;

/// <summary>Base of the services that sound: named players, and every cue of every loaded sheet by its name.</summary>
public abstract class CriCore<T> : SingletonComponent<T> where T : CriCore<T>, new()
{
    private readonly Dictionary<string, AudioPlayer> players = [];
    private readonly Dictionary<string, CueSheet> sheets = [];

    /// <summary>Of two sheets with a cue of one name, the first keeps it.</summary>
    protected Dictionary<string, CueInfo> CueSheetDictionary { get; } = [];

    protected static AudioSystem Audio => GameLoop.Current.Audio;

    /// <summary>Takes the configuration that is shipped with the game. Without it everything sounds at its player's volume.</summary>
    protected static void Setup(string acfFileName)
    {
        if (Resources.Read(acfFileName) is not { } file) LogUtility.LogErrorNoPrefix("ACF loadError:{0}", acfFileName);
        else RegisterAcf(new TextAsset(acfFileName, file));
    }

    /// <summary>Takes the place of the configuration before. A damaged one changes nothing.</summary>
    protected static void RegisterAcf(TextAsset acf)
    {
        if (Read<SoundConfiguration>(acf) is { volumeControls: { } controls, volumes: { } volumes }) (Audio.VolumeControls, Audio.Volumes) = (controls, volumes);
    }

    /// <summary>The record in a file. A damaged one is logged and gives none.</summary>
    protected static TRecord? Read<TRecord>(TextAsset file) where TRecord : class
    {
        try
        {
            return file.Read<TRecord>();
        }
        catch (JsonException exception)
        {
            LogUtility.LogException(exception);
            return null;
        }
    }

    /// <summary>Takes the place of a player of the same name.</summary>
    public void AddPlayer(string category, AudioPlayer player)
    {
        DestroyPlayer(category);
        players[category] = player;
    }

    public void DestroyPlayer(string category)
    {
        if (players.Remove(category, out AudioPlayer? player)) player.Dispose();
    }

    /// <summary>The empty name is the default player, which also stands in for an unknown one.</summary>
    public AudioPlayer GetPlayer(string? category)
    {
        if (players.TryGetValue(category ?? "", out AudioPlayer? player)) return player;
        LogUtility.LogError("プレイヤー {0} が見つからないため、既定のプレイヤーを使います。", category);
        return players[""];
    }

    /// <param name="acbFileName">A sheet that is shipped with the game.</param>
    public virtual void Load(string cueSheetName, string acbFileName)
    {
        if (!HasLoad(cueSheetName)) AddCueSheet(cueSheetName, acbFileName);
    }

    public void Load(string cueSheetName, byte[] acbBytes)
    {
        if (!HasLoad(cueSheetName)) AddCueSheet(cueSheetName, acbBytes);
    }

    public virtual void AddCueSheet(string cueSheetName, string acbFileName)
    {
        byte[]? file = Resources.Read(acbFileName);
        if (file is null) LogUtility.LogError("The cue sheet {0} is not there.", acbFileName);
        else Register(cueSheetName, acbFileName, file);
    }

    public void AddCueSheet(string cueSheetName, byte[] acbBytes) => Register(cueSheetName, "", acbBytes);

    public IReadOnlyList<Cue> GetCueInfos(string cueSheetName) => sheets.TryGetValue(cueSheetName, out CueSheet? sheet) ? sheet.Cues : [];

    /// <summary>Takes the sheet's own names away; those that an earlier sheet holds stay.</summary>
    public virtual void RemoveCueSheet(string cueSheetName)
    {
        if (!sheets.Remove(cueSheetName, out CueSheet? sheet)) return;
        foreach (Cue cue in sheet.Cues)
            if (CueSheetDictionary.GetValueOrDefault(cue.Name)?.CueSheetName == cueSheetName) CueSheetDictionary.Remove(cue.Name);
    }

    public virtual void Unload(string cueSheetName)
    {
        if (HasLoad(cueSheetName)) RemoveCueSheet(cueSheetName);
    }

    public void UnloadAll(IReadOnlyCollection<string>? ignoreSheetNames = null)
    {
        foreach (string name in sheets.Keys.ToArray())
            if (ignoreSheetNames?.Contains(name) != true) Unload(name);
    }

    /// <summary>A sheet without a cue of its own counts as not loaded.</summary>
    public bool HasLoad(string cueSheetName)
    {
        foreach (CueInfo info in CueSheetDictionary.Values)
            if (info.CueSheetName == cueSheetName) return true;
        return false;
    }

    public bool ExistsCueName(string cueName) => CueSheetDictionary.ContainsKey(cueName);

    private void Register(string cueSheetName, string acbFileName, byte[] file)
    {
        try
        {
            CueSheet sheet = CueSheet.Read(cueSheetName, file);
            RemoveCueSheet(cueSheetName);
            sheets[cueSheetName] = sheet;
            foreach (Cue cue in sheet.Cues) CueSheetDictionary.TryAdd(cue.Name, new CueInfo(cueSheetName, acbFileName, cue));
        }
        catch (InvalidDataException exception)
        {
            LogUtility.LogException(exception);
        }
    }
}
