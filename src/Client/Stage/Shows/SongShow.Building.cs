/*
 * Build puts a show together in a fixed order: timelines, cameras, lights, people, stage, crowd,
 * and then the binding. The timelines come first because the names of their tracks decide which
 * people and items are made. Whatever a track may move is entered in timelineBindingObject under a
 * name, and BindTimelines finally looks up each track there. The directors, models, lens and
 * picture are shared with the rest of the class, which plays and films what is built here.
 */
namespace Velmo;

/// <summary>Makes the things of a show, and binds each to the tracks of its name.</summary>
public sealed partial class SongShow
{
    private const float Centimetre = 0.01f;

    /// <summary>By the names of the tracks that move them.</summary>
    private readonly Dictionary<string, SceneObject> timelineBindingObject = [];

    /// <summary>Whoever has no track would only stand there, and is not made.</summary>
    private readonly HashSet<string> trackNames = [];

    private void Build(int musicId, MusicVideoData data, LiveCharacterModelData[] members, RenderingQuality quality)
    {
        foreach (string name in MusicVideoBundles.timelineNames) AddTimeline(musicId, name);
        AddCameras(data, [.. members.Select(HeightOf)], quality);
        AddLights(data.CharacterInfos.Length, members);
        // The shorter list decides: of five members in a formation of three places, the last two
        // are not made.
        for (int i = 0; i < Math.Min(members.Length, data.CharacterInfos.Length); i++) AddPerson(i, members[i], data.CharacterInfos[i]);
        AddStage(data);
        AddCrowd(data, members);
        BindTimelines();
        // Stays last, since what is made after this call would not be reached by it.
        SceneObject.SetLayer(SceneObject.Layer);
    }

    /// <summary>
    /// A height of 160 becomes 1.6. A member without a character counts as 0.
    /// </summary>
    private static float HeightOf(LiveCharacterModelData member) => (member.Character?.height ?? 0) * Centimetre;

    private static Color ColorOf(LiveCharacterModelData member) => Color.From(ColorUtility.GetCharacterColor(member.Character?.id ?? 0));

    private void AddTimeline(int musicId, string name)
    {
        TimelineDirector director = new SceneObject(name + "Timeline", SceneObject).AddComponent<TimelineDirector>();
        // Without a bundle the director stays without a timeline: it is still listed and played,
        // but adds no track names and has nothing to bind.
        if (BundleReader.Open(AssetBundleNames.GetLiveTimelinelName(musicId, name)) is { } bundle)
        {
            // The director's own object holds the bundle, so the timeline's assets have a keeper
            // beside the thing that plays them.
            director.SceneObject.AddComponent<Belongings>().Keep(bundle);
            director.Timeline = bundle.Assets?.Load<TimelineAsset>("timeline");
        }

        (director.End, director.Leader) = (TimelineEnd.Hold, ReadClock);
        playableDirectors.Add(director);
        // AddPerson asks this set, so each timeline must have been added before the first person.
        trackNames.UnionWith(director.Timeline?.Tracks.Select(static track => track.Name) ?? []);
    }

    private void AddCameras(MusicVideoData data, float[] heights, RenderingQuality quality)
    {
        VelmoGlobalSettings settings = Enter("GlobalSettings", GraphicsUtility.CreateGlobalSettings(SceneObject));
        // Follows only how the game draws; the quality handed to Build goes to the two cameras
        // instead.
        settings.Quality = GameLoop.Current.Graphics.DrawsInSoftware ? GraphicsQuality.Low : GraphicsQuality.High;

        SceneObject main = timelineBindingObject["MainCamera"] = CameraUtility.CreateMainCamera(SceneObject);
        main.GetComponent<CameraAdjustment>()!.SetCharacterHeight(heights);
        lens = main.GetComponentInChildren<PostEffect>()!;
        // Load has set the picture before it calls Build.
        lens.Setup(picture);
        lens.Quality = quality;

        SceneObject sub = timelineBindingObject["SubCamera"] = CameraUtility.CreateSubCamera(SceneObject);
        sub.GetComponent<CameraAdjustment>()!.SetCharacterHeight(heights);
        SubCamera subCamera = sub.GetComponentInChildren<SubCamera>()!;
        // The mask is taken from the main camera's lens, which must therefore exist by now.
        subCamera.ApplyCulling(lens.CullingMask);
        subCamera.Quality = quality;
        // Screens that show the main camera read this static value. OnDestroyed clears it only if
        // it is still this show's picture.
        LiveMonitor.MainCameraRenderTexture = picture;

        if (!data.CameraInfo.HasCameraDecoration) return;
        if (BundleReader.Create(AssetBundleNames.GetLiveCameraDecorationModelName(data.Id), "decoration", null) is not { } decoration) return;
        // One assignment both renames the object and enters it under the same name.
        timelineBindingObject[decoration.Name = "CameraDecoration"] = decoration;
        decoration.AddComponent<CameraDecoration>().Setup(lens.GetComponent<Camera>()!);
    }

    /// <summary>Each place of the formation has its own two, also where nobody stands.</summary>
    private void AddLights(int places, LiveCharacterModelData[] members)
    {
        Enter("DirectionalLight", GraphicsUtility.CreateDirectionalLight(SceneObject));
        Enter("AmbientLight", GraphicsUtility.CreateAmbientLight(SceneObject));
        // Not entered under a name, unlike the lights around it, so this method gives no track a
        // way to it.
        GraphicsUtility.CreateGlobalSpotLight(SceneObject);
        for (int i = 0; i < places; i++)
        {
            Enter(FormattableString.Invariant($"Character{i}AmbientLight"), GraphicsUtility.CreateCharacterAmbientLight(i, SceneObject));
            VelmoCharacterRimLight rim = Enter(FormattableString.Invariant($"Character{i}RimLight"), GraphicsUtility.CreateCharacterRimLight(i, SceneObject));
            // At a place beyond the members the light keeps the colour it was made with.
            if (i < members.Length) rim.Color = ColorOf(members[i]);
        }
    }

    private void AddPerson(int place, LiveCharacterModelData member, CharacterInfo info)
    {
        string name = ShowNames.Character(place, info.MotionInfo, member.Character);
        // For a man at place 0 whose motion differs by gender the name is "Character0_Male". If
        // the tracks know only "Character0_Female", he is left out, and his items with him.
        if (!trackNames.Contains(name) || ModelUtility.CreateCharacterModel(member, info, default, SceneObject) is not { } model) return;
        characterModels.Add(Enter(name, model));
        model.SetupFormation(place);
        for (int i = 0; i < info.MusicItemInfos.Length; i++)
        {
            string itemName = ShowNames.MusicItem(place, i);
            // Items are checked one by one, by names such as "MusicItem0_1", so a missing one does
            // not stop those after it.
            if (!trackNames.Contains(itemName) || ModelUtility.CreateMusicItemModel(info.MusicItemInfos[i].Id, SceneObject) is not { } item) continue;
            Enter(itemName, item).Setup(HeightOf(member), model.HeelOffset);
            item.FormationId = place;
            item.Follow(model);
        }
    }

    private void AddStage(MusicVideoData data)
    {
        if (StageFactory.CreateStage(data, SceneObject) is { } stage) timelineBindingObject["Stage"] = stage;
        // Decorations are named by their index in the data. If the second of three cannot be made,
        // "StageDecoration0" and "StageDecoration2" remain, and their tracks still fit.
        foreach (SceneObject decoration in StageFactory.CreateDecoration(data.StageInfo.StageDecorationInfos, SceneObject))
            timelineBindingObject[decoration.Name] = decoration;
    }

    /// <summary>It holds the colours of those on the stage, until a timeline says otherwise.</summary>
    private void AddCrowd(MusicVideoData data, LiveCharacterModelData[] members)
    {
        if (StageFactory.CreatePenlight(data.StageInfo.PenlightInfo.Id, SceneObject) is not { } crowd) return;
        crowd.GetComponent<PenlightParameter>()?.Initialize();
        // Must precede the loop below, which finds the colour objects by the names entered here.
        EnterAll(crowd);
        for (int i = 0; i < members.Length; i++)
        {
            // The index has at least two digits: member 3 looks for the name that ends in "03".
            string name = FormattableString.Invariant($"{PenlightParameter.COLOR_OBJECT_NAME}{i:00}");
            // A member for whom the crowd has no such object, or one without a PenlightColor, is
            // passed over.
            if (timelineBindingObject.GetValueOrDefault(name)?.GetComponent<PenlightColor>() is { } color) color.Color = ColorOf(members[i]);
        }
    }

    /// <summary>A track whose thing is not there moves nothing. Effects are there for all: they then hang on the show.</summary>
    private void BindTimelines()
    {
        foreach (TimelineDirector director in playableDirectors)
            foreach (TimelineTrack track in director.Timeline?.Tracks ?? [])
                director.Bind(track.Name, timelineBindingObject.GetValueOrDefault(track.Name) ?? (track is LiveEffectTrack ? SceneObject : null));
    }

    private void EnterAll(SceneObject part)
    {
        // An inactive part hides its whole branch: its children are not entered either, even if
        // they are active themselves.
        if (!part.ActiveSelf) return;
        // Of two parts with one name the one visited later counts, and it also replaces anything
        // entered before under that name.
        timelineBindingObject[part.Name] = part;
        foreach (SceneObject child in part.Children) EnterAll(child);
    }

    /// <summary>
    /// Hands back what it was given, so that making, entering and setting up fit in one expression.
    /// </summary>
    private T Enter<T>(string name, T made) where T : Component
    {
        timelineBindingObject[name] = made.SceneObject;
        return made;
    }
}
