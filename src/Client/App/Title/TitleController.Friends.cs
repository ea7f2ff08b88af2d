/*
 * Loads two 2D models and fades them in on the title, in a routine that Prepare starts and nothing
 * waits for. The routine waits until the files are made, loads both models, creates both, ties
 * their breathing together and lets Show place each one. Files lists what the title needs, these
 * two models included, and the splash scene holds back its button until all of it exists.
 */
using System.Collections;

namespace Velmo;

/// <summary>The two friends before the wall. They come together, and breathe as one.</summary>
public sealed partial class TitleController
{
    private const string FriendA = "chr_002", FriendB = "chr_001";
    private const float FriendsFadeTime = 0.4f;

    private static readonly Vector3 StandOfA = new(0.855f, 0.956f, 0), StandOfB = new(-0.54f, 1.44f, 0);

    [Part] private readonly SceneObject titleModelARoot = null!;
    [Part] private readonly SceneObject titleModelBRoot = null!;

    /// <summary>What must have been made before the title is whole.</summary>
    public static string[] Files => [TitleCall, "Title/town", "Title/radio", FileOf(FriendA), FileOf(FriendB)];

    private static string FileOf(string friend) => $"Title/Model2D/{friend}/model/{Path.GetFileNameWithoutExtension(Model2DBuildModelData.FileName)}";

    /// <summary>In the background, while the title begins to move. Without them it goes on.</summary>
    private IEnumerator LoadModel2DModels()
    {
        while (!ContentMaking.Has(FileOf(FriendA), FileOf(FriendB))) yield return null;
        // The file may still be missing after the wait; the title then stays without the friends.
        if (!Resources.Contains(FileOf(FriendA))) yield break;
        Model2DModelLoader loaderOfA = Model2DManager.Instance!.GetModelLoader(FriendA), loaderOfB = Model2DManager.Instance.GetModelLoader(FriendB);
        // A loads in a routine of its own while this one loads B, so the two waits overlap instead
        // of adding up.
        Routine loadingA = StartRoutine(loaderOfA.LoadResourceAsync(FileOf(FriendA)));
        yield return loaderOfB.LoadResourceAsync(FileOf(FriendB));
        yield return loadingA;
        // Neither friend is shown unless both could be created, since B takes its breathing from
        // A.
        if (Model2DManager.Instance.InstantiateModel<TitleModel>(loaderOfA) is not { } a) yield break;
        if (Model2DManager.Instance.InstantiateModel<TitleModel>(loaderOfB) is not { } b) yield break;
        b.SetBreathReference(a);
        Show(a, titleModelARoot, StandOfA);
        Show(b, titleModelBRoot, StandOfB);
    }

    private static void Show(TitleModel friend, SceneObject root, Vector3 stand)
    {
        TitleModelView view = Templates.Create<TitleModelView>(root);
        view.BindModel(friend);
        friend.IsRender = true;
        friend.RenderStudio!.SetStandPosition(stand.X, stand.Y, stand.Z);
        // Made invisible first, so that the fade starts from nothing and the friend does not flash
        // up for a frame.
        view.SetOpacity(0);
        view.FadeOpacity(1, FriendsFadeTime);
    }
}
