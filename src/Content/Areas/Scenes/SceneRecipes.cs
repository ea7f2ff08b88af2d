/*
 * Hands the town's scenes to the game in two ways. Each area's recipe packs a JSON script per
 * scene and, where there is one, its talk, while Write lists all scenes in the table book. Ids and
 * script names come from the scene in both, so rows and packed files agree.
 */
using System.Text;
using Velmo.Engine;

namespace Velmo.Content.Areas.Scenes;

/// <summary>Packs the scenes of each area, and what people tell there.</summary>
internal static class SceneRecipes
{
    public static IEnumerable<Recipe> All() => SceneBook.AreasWithScenes.Select(static area => new Recipe
    {
        Name = $"scenes of {area.assetbundleName}",
        Make = output =>
        {
            foreach (TownScene scene in SceneBook.Of(area))
            {
                output.Add(AssetBundleNames.GetActionSetName(scene.Id), $"{scene.Script}.json", Written(SceneScript.Write(scene, area.ViewType)));
                // A scene without talk gets no second file, and its row in the table then carries
                // an empty scenarioId.
                if (scene.Talk is { Data: var talk }) output.Add(AssetBundleNames.GetActionSetScenarioName(scene.Id), $"{scene.Scenario}.json", Written(talk));
            }
        },
    });

    public static void Write(TableBook book) => book.Data.actionSets =
    [
        .. SceneBook.All.Select(static scene => new MasterActionSet
        {
            id = scene.Id, areaId = scene.AreaId, scriptId = scene.Script, scenarioId = scene.Scenario,
            actionSetType = scene.Thing is { } thing ? MasterActionSet.TypeOfUse(thing) : MasterActionSet.TYPE_NORMAL,
            characterIds = [.. scene.Actors.Select(static actor => actor.Person.Id)],
        }),
    ];

    private static byte[] Written<T>(T record) => Encoding.UTF8.GetBytes(Json.Write(record));
}
