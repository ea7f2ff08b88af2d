using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// A frame of home in the harbour, with all its people and things: an eighth of a sixtieth of a second at most. "Allocated" is a few bytes, from
/// what people say and from banners that change.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class FullTown : GalleryGame
{
    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.Home);
        GameLoop.Current.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        AreaController town = ScreenManager.Instance.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController;
        Until(() => town.CurrentAreaDataContoller is not null && !town.IsChangingArea);
        if (town.CurrentAreaId != 1) town.ChangeArea(AreaTransitioner.TransitionType.Immediately, 1, default, changeBGM: false, null);
        Until(() => town.CurrentAreaId == 1 && !town.IsChangingArea);
        for (int i = 0; i < 1200; i++) Step();
        AreaObjectCharacter[] people = [.. town.GetComponentsInChildren<AreaObjectCharacter>()];
        Console.WriteLine($"// {town.SpawnCharacters.Count} people, and {people.Length - town.SpawnCharacters.Count} who pass by");
    }

    [Benchmark]
    public void Frame() => Step();
}
