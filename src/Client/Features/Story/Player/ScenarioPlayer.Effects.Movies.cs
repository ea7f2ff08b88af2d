using System.Collections;
using Velmo.Movie.Player;

namespace Velmo;

/// <content>Movies over the whole picture, out of the dark and back into it.</content>
public sealed partial class ScenarioPlayer
{
    /// <summary>Movies are silent: one that is to be heard has a sound of its name.</summary>
    private const string MovieSound = "SE_STORY_";

    private const float MovieFade = 0.5f, DarkAfterMovie = 0.5f;

    [Part] private readonly SceneObject movieLayer = null!;

    private readonly Dictionary<string, UIMovieTexture> movieContainer = [];
    private UIMovieTexture? currentMovieTexture;
    private uint movieSound;
    private bool isMoviePaused;

    /// <summary>From the first darkness to the last. Who taps now is asked whether to skip the story.</summary>
    private bool isMovieOn;

    /// <summary>For a routine: a view for each movie of the episode, and what its first flashback would wait for.</summary>
    public IEnumerator LoadMovie()
    {
        UnloadMovies();
        if (Array.Exists(CurrentSceneData.SpecialEffectData, static it => it.EffectType == ScenarioSnippetSpecialEffect.SpecialEffectType.FlashbackIn))
            GameLoop.Current.Graphics.WarmUp(Shader.Find("Velmo/ScenarioColor"), use: ShaderUse.Pictures);
        foreach (ScenarioSnippetSpecialEffect effect in CurrentSceneData.SpecialEffectData)
        {
            if (effect.EffectType != ScenarioSnippetSpecialEffect.SpecialEffectType.Movie || movieContainer.ContainsKey(effect.StringVal)) continue;
            UIMovieTexture view = Templates.Create("ScenarioMovie", movieLayer).GetComponent<UIMovieTexture>()!;
            view.SceneObject.SetActive(false);
            movieContainer.Add(effect.StringVal, view);
        }

        yield break;
    }

    private void InitializeMovie()
    {
        (currentMovieTexture, isMovieOn) = (null, false);
        movieLayer.SetActive(false);
    }

    /// <summary>One that cannot be shown is left out.</summary>
    private IEnumerator PlayMovie(string name)
    {
        isMovieOn = true;
        VisibleMenuInMovie(false, 0);
        yield return Cover(Color.Black, MovieFade);
        if (movieContainer.TryGetValue(name, out UIMovieTexture? view))
        {
            movieLayer.SetActive(true);
            view.SceneObject.SetActive(true);
            Task showing = Show(view, name);
            yield return Wait.Until(() => showing.IsCompleted);
            view.SceneObject.SetActive(false);
            view.Unload().Forget();
        }

        InitializeMovie();
        frontCoverFader.Set(Color.Black);
        frontCoverFader.Play(ColorUtility.BLACK_ALPHA_0, DarkAfterMovie, MovieFade, null);
        VisibleMenuInMovie(true, MenuTime);
        talkWindow.SetVisible(true, WindowTime); // The question whether to skip has hidden it.
    }

    private async Task Show(UIMovieTexture view, string name)
    {
        try
        {
            await view.Load(AssetBundleNames.GetScenarioMovieName(name));
            // Or the reader has left meanwhile.
            if (!isMovieOn || !view.TargetGraphic.Enabled) return;
            currentMovieTexture = view;
            frontCoverFader.Play(ColorUtility.BLACK_ALPHA_0, 0, MovieFade, null);
            Task playing = view.Play(0, isLoop: false);
            string sound = MovieSound + name.ToUpperInvariant();
            if (SoundManager.Instance.ExistsCueName(sound)) movieSound = SoundManager.Instance.PlaySE(sound);
            if (allSkipDialog.IsAlive()) PauseMovie(); // Asked while it was being loaded.
            float end = view.TotalTime - MovieFade;
            while (!playing.IsCompleted && view.CurrentTime < end) await Frames.Next();
            if (!playing.IsCompleted) frontCoverFader.Play(Color.Black, 0, MovieFade, null);
            await playing;
        }
        catch (MoviePlayerException)
        {
            // Its file is named in the log already.
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            LogUtility.LogException(error);
        }
    }

    private void VisibleMenuInMovie(bool visible, float duration)
    {
        menu.IsHideUI = !visible;
        menu.SetVisible(visible, duration);
    }

    private void UnloadMovies()
    {
        foreach (UIMovieTexture view in movieContainer.Values.Where(static it => it.IsAlive()))
        {
            view.Unload().Forget();
            view.SceneObject.Destroy();
        }

        movieContainer.Clear();
        EndMovieSound();
        InitializeMovie();
    }

    /// <summary>Whoever skips the story out of a movie hears the music again.</summary>
    private void EndMovieSound()
    {
        if (movieSound != 0) SoundManager.Instance.StopSE(movieSound);
        movieSound = 0;
        if (isMoviePaused) SoundManager.Instance.Resume();
        isMoviePaused = false;
    }

    /// <summary>The reader is asked something.</summary>
    private void PauseMovie()
    {
        if (currentMovieTexture is null) return;
        isMoviePaused = true;
        currentMovieTexture.Pause();
        SoundManager.Instance.Pause();
    }

    private void ResumeMovie()
    {
        if (currentMovieTexture is null) return;
        isMoviePaused = false;
        currentMovieTexture.Resume();
        SoundManager.Instance.Resume();
    }
}
