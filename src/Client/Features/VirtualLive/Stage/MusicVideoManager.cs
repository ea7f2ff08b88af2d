/*
 * Keeps a table from track names to scene objects and binds the timelines of a song through it.
 * Setup makes the root that holds the things, and Load enters the cameras; both come before
 * BindingObject, which spawns stage, people and items, enters them and then binds the tracks.
 * UnbindingObject takes out everything but the cameras, so one Load serves several songs.
 */
namespace Velmo;

/// <summary>Gives the things of a stage to the timelines of a song, each to the tracks of its name, and takes them back.</summary>
public sealed class MusicVideoManager
{
    private VirtualLiveController controller = null!;
    private SceneObject root = null!;

    public Dictionary<string, SceneObject> TimelineBindingObject { get; } = [];

    public void Setup(VirtualLiveController controller, SceneObject parent)
    {
        this.controller = controller;
        root = new SceneObject("MusicVideoRoot", parent) { Layer = LayerID.LivePV };
        root.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
    }

    /// <summary>Songs have their own word for the second camera.</summary>
    public void Load()
    {
        TimelineBindingObject["MainCamera"] = controller.stage.MainCamera.SceneObject;
        // Both names lead to the parent of the second camera's object, not to that object itself.
        TimelineBindingObject["MonitorCamera"] = TimelineBindingObject["SubCamera"] = controller.stage.SubCamera.SceneObject.Parent!;
    }

    /// <summary>
    /// Tracks are bound last because each looks up its name in the table at that moment; a name
    /// without an entry binds null. The shorter list sets the number of people: 5 infos and 3 ids
    /// fill places 0 to 2.
    /// </summary>
    public void BindingObject(IReadOnlyList<TimelineDirector> directors, MusicVideoData musicVideoData, StageModelData stageModelData, int[] character3dIds)
    {
        StageObject stage = controller.stage.SpawnStage(stageModelData);
        if (stage.stage is not null) Enter("Stage", stage.stage);
        for (int i = 0; i < (stage.decorations?.Length ?? 0); i++) Enter(FormattableString.Invariant($"StageDecoration{i}"), stage.decorations![i]);
        for (int i = 0; i < Math.Min(musicVideoData.CharacterInfos.Length, character3dIds.Length); i++) AddPerson(i, musicVideoData.CharacterInfos[i], character3dIds[i]);
        controller.stage.FindPeople();
        foreach (TimelineDirector director in directors)
            foreach (TimelineTrack track in director.Timeline?.Tracks ?? []) director.Bind(track.Name, TimelineBindingObject.GetValueOrDefault(track.Name));
    }

    /// <summary>The stage stays until another one takes its place.</summary>
    public void UnbindingObject()
    {
        // The names are copied first, as the loop removes entries from the table it reads.
        foreach (string name in TimelineBindingObject.Keys.Where(static name => !name.EndsWith("Camera", StringComparison.Ordinal)).ToArray())
        {
            TimelineBindingObject.Remove(name, out SceneObject? thing);
            // Only items are recycled here; people are left to UnspawnCharacters below.
            if (thing!.GetComponent<MusicItemModel>() is not null) controller.vlResource.RecycleObject(thing);
        }

        controller.stage.UnspawnCharacters();
    }

    /// <summary>
    /// Without a model the place stays empty and its items are not fetched, while the others keep
    /// their numbers.
    /// </summary>
    private void AddPerson(int place, CharacterInfo info, int character3dId)
    {
        MasterGameCharacter? character = controller.BootData.CharacterModelDataDict.GetValueOrDefault(character3dId)?.Character;
        if (controller.stage.SpawnCharacter(place, character3dId) is not { } model) return;
        Place(ShowNames.Character(place, info.MotionInfo, character), model.SceneObject);
        for (int i = 0; i < info.MusicItemInfos.Length; i++)
        {
            if (controller.vlResource.GetMusicItemModel(info.MusicItemInfos[i].Id) is not { } item) continue;
            Place(ShowNames.MusicItem(place, i), item.SceneObject);
            item.FormationId = place;
            item.Setup(model.Height, model.HeelOffset);
            item.Follow(model);
        }
    }

    private void Place(string name, SceneObject thing)
    {
        Enter(name, thing);
        // World depth is set after Enter, since the new parent would otherwise change it.
        thing.Transform.Position = thing.Transform.Position with { Z = controller.BootData.VirtualLiveSettingData.DepthMusicVideoOffset };
    }

    private void Enter(string name, SceneObject thing)
    {
        thing.SetParent(root, keepWorld: false);
        thing.SetActive(true);
        TimelineBindingObject[name] = thing;
    }
}
