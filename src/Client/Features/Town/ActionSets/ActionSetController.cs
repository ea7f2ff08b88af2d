using System.Collections;

namespace Velmo;

/// <summary>The scenes of an area: which of them play, who acts in them, and how far they have got.</summary>
public sealed class ActionSetController : Component
{
    private readonly Dictionary<int, ActionSetPlayer> currentPlayers = [];

    public delegate AreaObjectCharacter? InstantiateCharacterMethod(int character2dId, int costumeGroupId, CharacterDirection initDirection);

    public enum ActionSetPlanPlayMode
    {
        /// <summary>Everybody stands where the scene has got to by now.</summary>
        Reproduction = 0,

        /// <summary>The scene begins; people walk to their places first.</summary>
        Blend = 1,
    }

    /// <summary>By their ids.</summary>
    public IReadOnlyDictionary<int, ActionSetPlayer> CurrentPlayers => currentPlayers;

    public void Init(AreaController areaController, AreaClock areaClock, InstantiateCharacterMethod instantiaceCharacter) { }

    public void AddPlans(UserActionSet[]? actionSets, int areaId) { }

    public void CleanPlans() { }

    /// <summary>For an area that is left.</summary>
    public void DestroyCurrentPlayer() => currentPlayers.Clear();

    public void UnloadAll()
    {
        CleanPlans();
        DestroyCurrentPlayer();
    }

    /// <summary>For a routine. A scene that cannot be loaded is left out.</summary>
    /// <param name="destroyMobNames">Models that only the crowd of another area needed. Those that a scene needs are taken out.</param>
    public IEnumerator LoadActionSetAndCharactersAsync(Action? onError, Dictionary<string, CharacterCacheData> characterCacheMap, HashSet<string> destroyMobNames)
    {
        yield break;
    }

    public void PlayPlan(int areaId, int mapStartHour, int mapStartMinute, ActionSetPlanPlayMode planPlayMode) { }
}
