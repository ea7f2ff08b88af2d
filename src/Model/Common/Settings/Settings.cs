namespace Velmo;

/// <summary>The values of one installation: keys and addresses. None of them is ever logged.</summary>
public sealed record Settings(LocalSaveSettings LocalSaves, ServerSettings Server, RoomSettings Rooms)
{
    private static Settings? current;

    public static Settings Current
    {
        get => current ?? throw new InvalidOperationException("CommonLibrary.Start comes before everything else");
        internal set => current = value;
    }
}

/// <summary>The cipher of the saves on this machine.</summary>
public sealed record LocalSaveSettings(string Key, string Vector);

/// <summary>Where the servers are. Every address ends with a slash.</summary>
public sealed record ServerSettings(string Api, string Information, string Assets, string AssetCatalogue, string Web);

/// <summary>By which ids the room service and its chat know the game.</summary>
public sealed record RoomSettings(string Application, string ChatApplication);
