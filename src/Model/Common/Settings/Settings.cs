using System.Security.Cryptography;
using System.Text;
using Kt;

namespace Velmo;

/// <summary>The values of one installation: keys and addresses. None of them is ever logged.</summary>
public sealed record Settings(
    LocalSaveSettings LocalSaves, LocalSaveSettings MasterData, MessageSettings Messages, ServerSettings Server, RoomSettings Rooms)
{
    private static Settings? current;

    public static Settings Current
    {
        get => current ?? throw new InvalidOperationException("CommonLibrary.Start comes before everything else");
        internal set => current = value;
    }
}

/// <summary>The cipher of files on this machine: saves, or the cached master data.</summary>
public sealed record LocalSaveSettings(string Key, string Vector)
{
    public AESCrypt CreateCrypt() => new(Key, Encoding.UTF8.GetBytes(Vector), 128, CipherMode.CBC, PaddingMode.ISO10126);
}

/// <summary>What game and server share: the cipher of all that they tell each other, and the key that signs account transfers.</summary>
public sealed record MessageSettings(string Key, string Vector, string SigningKey)
{
    public AESCrypt CreateCrypt() => new LocalSaveSettings(Key, Vector).CreateCrypt();
}

/// <summary>Where the servers are. Every address ends with a slash.</summary>
public sealed record ServerSettings(string Api, string Information, string Assets, string AssetCatalogue, string Web)
{
    /// <summary>Everything from one local game server.</summary>
    public static ServerSettings At(string address)
    {
        string api = $"{address}api/";
        return new ServerSettings(api, api, address, api, address);
    }
}

/// <summary>By which ids the room service and its chat know the game.</summary>
public sealed record RoomSettings(string Application, string ChatApplication);
