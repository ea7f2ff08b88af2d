using System.Collections;
using System.Diagnostics;

namespace Velmo;

/// <summary>The first show of a run has much to compile. That is done bit by bit while the player reads the question before the draw.</summary>
internal static class ShowRehearsal
{
    /// <summary>What a frame may take longer for it. A single step can take more.</summary>
    private static readonly TimeSpan Share = TimeSpan.FromMilliseconds(20);

    /// <summary>Ends at once when there was one before, and with the show itself.</summary>
    public static IEnumerator Play()
    {
        ShaderVariantCollection?[] shaders = [.. ShaderPreloader.LiveCollections, ShaderPreloader.GetAssetBundleShaderVariantCollection("gacha")];
        if (shaders.All(static it => it is null or { IsWarmedUp: true })) yield break;
        yield return null;
        long start = Stopwatch.GetTimestamp();
        foreach (Action step in Steps(shaders))
        {
            if (Stopwatch.GetElapsedTime(start) > Share)
            {
                yield return null;
                start = Stopwatch.GetTimestamp();
            }

            if (ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.GachaAnimation) yield break;
            Safely.Run(step);
        }
    }

    private static IEnumerable<Action> Steps(ShaderVariantCollection?[] shaders)
    {
        foreach (ShaderVariantCollection collection in shaders.OfType<ShaderVariantCollection>())
            while (!collection.IsWarmedUp) yield return collection.WarmUpNext;
        foreach (Action step in Play(ShowEffect.CreateSea)) yield return step;
        foreach ((_, string file) in ScreenLayerGachaAnimation.effectFileNames)
            foreach (Action step in Play(stage => ShowEffect.CreateCard(file, stage))) yield return step;
    }

    private static IEnumerable<Action> Play(Func<SceneObject, SceneObject> create)
    {
        var stage = new SceneObject("Rehearsal");
        try
        {
            SceneObject? effect = null;
            yield return () => effect = create(stage);
            for (int moment = 0; moment < ShowEffect.Moments && effect is not null; moment++)
            {
                int played = moment;
                yield return () => ShowEffect.Rehearse(effect, played);
            }
        }
        finally
        {
            stage.DestroyImmediate();
        }
    }
}
