using System.Globalization;

namespace Velmo;

/// <summary>What the server holds for the player, as the game last heard of it. Nothing of it is saved here.</summary>
public sealed partial class UserDataManager : SingletonComponent<UserDataManager>
{
    private int currentBoost;
    private int currentVirtualCoin;
    private int liveBeforeBoost;

    /// <summary>Told whenever something of the player's information may have changed. Forgotten with the scene.</summary>
    public event Action<UserInformation?>? OnUpdateUserInformation;

    /// <summary>Told of the items that many draws have gathered. Forgotten with the scene.</summary>
    public event Action<UserGachaCeilItem[]>? OnUpdateGachaCeilItem;

    /// <summary>Whether a login bonus waits, by the server's last word.</summary>
    public static bool LoginBonusStatus { get; set; }

    /// <summary>The lives that the player can play at full reward.</summary>
    public int CurrentBoost
    {
        get => currentBoost;
        set
        {
            currentBoost = value;
            Raise(OnUpdateUserInformation, information);
        }
    }

    public int CurrentVirtualCoin
    {
        get => currentVirtualCoin;
        set
        {
            currentVirtualCoin = value;
            Raise(OnUpdateUserInformation, information);
        }
    }

    /// <summary>What is left after the boosts of the live that begins.</summary>
    public int LiveBeforeBoost
    {
        get => liveBeforeBoost;
        set => liveBeforeBoost = Math.Clamp(value, 0, Math.Max(0, CurrentBoost));
    }

    /// <summary>0 before a login.</summary>
    internal long RegistrationId => information?.userRegistration?.userId ?? 0;

    /// <inheritdoc cref="RegistrationId"/>
    internal long GamedataId => information?.userGamedata?.userId ?? 0;

    /// <summary>Under which name the pictures of a character are filed; empty for an unknown one.</summary>
    public static string GetCharacterResourceName(int characterId) =>
        ColorUtility.CHARACTER_COLORS.ContainsKey(characterId) ? characterId.ToString(CultureInfo.InvariantCulture) : "";

    /// <summary>Forgets who wants to be told of changes: they belong to a scene that is about to go.</summary>
    public void ResetUpdateHandler() => (OnUpdateUserInformation, OnUpdateGachaCeilItem) = (null, null);

    private static void Raise<T>(Action<T>? handlers, T change) => Safely.Raise(handlers, handler => handler(change));
}
