/*
 * Loads the models and motions of an episode's people and turns them into hidden views on the
 * player's layer. LoadPeople starts one routine per person, LoadPerson fetches one costume, and
 * Add files the finished view in the dictionaries. The loader keys are gathered on the way, so
 * that UnloadPeople can give back all that was requested once the views are gone.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <content>The people of an episode, each in all the clothes that they wear in it.</content>
public sealed partial class ScreenLayerScenario
{
    /// <summary>
    /// Holds one view per person, the first costume to be loaded, while the other dictionary holds
    /// each costume by its key.
    /// </summary>
    private readonly Dictionary<int, ScenarioModelView> characters = [];
    private readonly Dictionary<string, ScenarioModelView> characterAllResources = [];
    private readonly HashSet<string> modelLoaderResourceKeys = [], motionLoaderResourceKeys = [];

    /// <summary>All at once, each in one costume after the other.</summary>
    private IEnumerator LoadPeople(ScenarioSceneData scenario)
    {
        // A costume named twice is loaded once, and the order of the episode is kept for the
        // drawing order below.
        ScenarioCharacterResourceSet[] costumes = [.. scenario.AppearCharacters.DistinctBy(ScenarioAssetInfo.GetCostumeKey)];
        LoadPriority before = BackgroundLoads.Priority;
        BackgroundLoads.Priority = LoadPriority.High;
        // For costumes A1, B1, A2 two routines start: one loads A1 and then A2, the other B1 at
        // the same time.
        Routine[] coming = [.. costumes.GroupBy(static it => it.Character2dId).Select(own => StartRoutine(Load(own)))];
        try
        {
            foreach (Routine one in coming) yield return one;
            // Whoever comes last in the episode stands before the others, whoever was loaded last.
            foreach (ScenarioCharacterResourceSet costume in costumes)
                characterAllResources.GetValueOrDefault(ScenarioAssetInfo.GetCostumeKey(costume))?.SetDrawOrder(ScenarioModelView.DrawOrder.Front);
        }
        finally
        {
            // If the waiting ends early, the remaining routines would otherwise go on adding
            // views. The priority is put back in either case, as it applies beyond this screen.
            foreach (Routine one in coming) StopRoutine(one);
            BackgroundLoads.Priority = before;
        }

        IEnumerator Load(IEnumerable<ScenarioCharacterResourceSet> own)
        {
            foreach (ScenarioCharacterResourceSet costume in own) yield return LoadPerson(costume);
        }
    }

    /// <summary>Whoever cannot be loaded is missing, and the story is told without them.</summary>
    private IEnumerator LoadPerson(ScenarioCharacterResourceSet person)
    {
        string key = ScenarioAssetInfo.GetCostumeKey(person);
        if (characterAllResources.ContainsKey(key)) yield break;

        Model2DManager manager = Model2DManager.Instance!;
        Model2DModelLoader model = manager.GetModelLoader(key);
        // Noted before the load, so that a loader that fails is also destroyed in UnloadPeople.
        modelLoaderResourceKeys.Add(key);
        yield return model.LoadAssetBundleAsync(AssetBundleNames.GetLive2DModelName(scenarioAssetInfo.GetModelName(person)));
        if (model.Status != Model2DLoaderStatus.Success)
        {
            LogUtility.LogError("ModelLoadError:{0}", key);
            yield break;
        }

        // The key depends on the person alone, for example "12motion", so all costumes of one
        // person share a motion loader.
        string motionKey = string.Create(CultureInfo.InvariantCulture, $"{person.Character2dId}motion");
        Model2DMotionLoader motions = manager.GetMotionLoader(motionKey);
        motionLoaderResourceKeys.Add(motionKey);
        yield return motions.LoadAssetBundleSimpleAsync(ScenarioAssetInfo.GetMotionName(person.Character2dId));
        // Without motions no view is added either, even though the model itself was loaded.
        if (motions.Status != Model2DLoaderStatus.Success) LogUtility.LogError("MotionLoadError:{0}", motionKey);
        else if (manager.InstantiateModel<ScenarioModel>(model) is { } somebody) Add(person.Character2dId, key, somebody, model, motions);
    }

    private void Add(int character2dId, string key, ScenarioModel somebody, Model2DModelLoader model, Model2DMotionLoader motions)
    {
        somebody.SetupMotionOnDemand(model, motions);
        ScenarioModelView view = Templates.Create<ScenarioModelView>(scenarioPlayer.ScenarioLayer);
        view.SetUp(character2dId, key, somebody);
        // Fully transparent and marked as not yet appeared, the person stays unseen until the
        // story brings them in.
        view.SetOpacity(0);
        view.CurrentDisplayStatus = ScenarioModelView.DisplayStatus.NoneAppear;
        // TryAdd keeps the first costume when a second one arrives. The Add below would throw on a
        // repeated key, which the check in LoadPerson prevents.
        characters.TryAdd(character2dId, view);
        characterAllResources.Add(key, view);
    }

    private void UnloadPeople()
    {
        // Views go before the loaders whose models they show. This dictionary has all of them; the
        // other only points to some of the same views.
        foreach (ScenarioModelView view in characterAllResources.Values) view.Destroy(true, immediate: true);
        characters.Clear();
        characterAllResources.Clear();
        foreach (string key in modelLoaderResourceKeys) Model2DManager.Instance?.DestroyModelLoader(key);
        foreach (string key in motionLoaderResourceKeys) Model2DManager.Instance?.DestroyMotionLoader(key);
        modelLoaderResourceKeys.Clear();
        motionLoaderResourceKeys.Clear();
        Model2DManager.Instance?.CleanupRenderStudios();
    }
}
