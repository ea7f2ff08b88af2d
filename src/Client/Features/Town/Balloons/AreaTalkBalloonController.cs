namespace Velmo;

/// <summary>What people in the town say, over their heads. There are only so many balloons: whoever speaks next takes the oldest one.</summary>
public sealed class AreaTalkBalloonController : Component
{
    private const int RESOURCE_COUNT = 4;

    /// <summary>How high over somebody's feet the tail ends, as a share of their height.</summary>
    private const float OverTalker = 0.85f, OverActor = 0.75f;

    [Part] private readonly SceneObject targetTransform = null!;
    private readonly Dictionary<int, AreaTalkBalloon> usingMap = [];
    private readonly List<AreaTalkBalloon> talkBalloons = [];
    private IReadOnlyDictionary<int, AreaObjectCharacter> spawnCharacters = null!;
    private Camera areaCamera = null!;
    private AreaClock areaClock = null!;
    private int useIndex;

    public void Init(IReadOnlyDictionary<int, AreaObjectCharacter> refSpawnCharacters, Camera areaCamera, AreaClock areaClock)
    {
        (spawnCharacters, this.areaCamera, this.areaClock, useIndex) = (refSpawnCharacters, areaCamera, areaClock, 0);
        while (talkBalloons.Count < RESOURCE_COUNT) talkBalloons.Add(Templates.Create<AreaTalkBalloon>(targetTransform));
    }

    /// <summary>Not any more in the frame in which an area goes, though its people still move.</summary>
    public bool Has(int characterId) => spawnCharacters.ContainsKey(characterId);

    /// <summary>Says something over anything.</summary>
    /// <param name="uniqueId">Whoever says more under the same key does it in the same balloon.</param>
    public AreaTalkBalloon Show(Transform target, int uniqueId, Vector2 offset, string self, string voiceName = "")
    {
        AreaTalkBalloon balloon = GetUseResource(uniqueId);
        balloon.SetupHUD(target, () => offset, areaCamera);
        balloon.Play(uniqueId, self, voiceName, OnFinishTalkBalloon);
        return balloon;
    }

    /// <summary>Lets somebody of the area say something for as long as it takes to read it.</summary>
    /// <exception cref="KeyNotFoundException">They are not there.</exception>
    public AreaTalkBalloon Show(int characterId, string self, string voiceName = "")
    {
        AreaTalkBalloon balloon = Over(characterId, OverTalker);
        balloon.Play(characterId, self, voiceName, OnFinishTalkBalloon);
        return balloon;
    }

    /// <summary>Lets somebody of the area say something for so many ticks of the town.</summary>
    /// <inheritdoc cref="Show(int, string, string)"/>
    public AreaTalkBalloon ShowDependAreaClock(int characterId, double durationTick, string self, string voiceName, bool cutFadeIn)
    {
        AreaTalkBalloon balloon = Over(characterId, OverActor);
        balloon.PlayDependMapClock(areaClock, durationTick, characterId, self, voiceName, cutFadeIn, OnFinishTalkBalloon);
        return balloon;
    }

    /// <summary>Everybody falls silent.</summary>
    public void Stop()
    {
        foreach (AreaTalkBalloon balloon in talkBalloons) balloon.Stop();
        usingMap.Clear();
    }

    public void Stop(int characterId)
    {
        foreach (AreaTalkBalloon balloon in talkBalloons)
        {
            if (balloon.CharacterId != characterId) continue;
            balloon.Stop();
            OnFinishTalkBalloon(balloon);
        }
    }

    /// <summary>Hides and holds all balloons until <see cref="ShowResume"/>.</summary>
    public void HidePause() => talkBalloons.ForEach(static balloon => balloon.Hold(isHeld: true));

    public void ShowResume() => talkBalloons.ForEach(static balloon => balloon.Hold(isHeld: false));

    private AreaTalkBalloon Over(int characterId, float share)
    {
        AreaObjectCharacter speaker = spawnCharacters[characterId];
        AreaTalkBalloon balloon = GetUseResource(characterId);
        balloon.SetupHUD(speaker.Transform, () => new Vector2(0, MathF.Max(speaker.Size.Y * speaker.ViewComponent.Scale * share, speaker.ViewComponent.TopOfNews)), areaCamera);
        return balloon;
    }

    private AreaTalkBalloon GetUseResource(int characterId)
    {
        if (usingMap.TryGetValue(characterId, out AreaTalkBalloon? own)) return own;
        AreaTalkBalloon balloon = talkBalloons[useIndex];
        useIndex = (useIndex + 1) % talkBalloons.Count;
        OnFinishTalkBalloon(balloon);
        return usingMap[characterId] = balloon;
    }

    /// <summary>Whoever spoke in it may speak in another one by now.</summary>
    private void OnFinishTalkBalloon(AreaTalkBalloon balloon)
    {
        if (usingMap.GetValueOrDefault(balloon.CharacterId) == balloon) usingMap.Remove(balloon.CharacterId);
    }
}
