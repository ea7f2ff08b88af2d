using Kt;

namespace Velmo;

/// <summary>What the server holds for the player, as the game last heard of it.</summary>
public sealed partial class UserDataManager : SingletonComponent<UserDataManager>
{
    private int boost;

    /// <summary>Told whenever something of the player's has changed.</summary>
    public event Action<UserInformation?>? OnUpdateUserInformation;

    public UserInformation? information { get; set; }

    /// <summary>The lives that the player can play at full reward.</summary>
    public int CurrentBoost
    {
        get => boost;
        set
        {
            boost = value;
            OnUpdateUserInformation?.Invoke(information);
        }
    }

    /// <summary>Under which names the pictures of characters are filed.</summary>
    public Dictionary<int, string> CharacterResourceNames { get; } = [];

    /// <summary>Empty for an unknown character.</summary>
    public string GetCharacterResourceName(int characterId) => CharacterResourceNames.GetValueOrDefault(characterId, "");
}
