/*
 * Creates effect objects from bundle templates, starts and stops them, and turns single characters
 * into holograms and back. Both free effects and those around a character are made by Create. Free
 * ones live under effectLayer, where Stop searches for their components, so no separate list of
 * them is kept. Starts and stops that still wait for their time are routines in delayed, and
 * DropDelayed has to end them, or they would still act after a reset.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <content>Things from bundles that are in the air for a while, or around somebody.</content>
public sealed partial class ScenarioPlayer
{
    private const string Hologram = "hologram", NoShader = "none", VelmoSound = "SE_AREA_TRANSITION_VELMO";
    private const float VelmoInDelay = 0.25f, VelmoOutDelay = 0.5f;

    /// <summary>
    /// Routines that have run out stay listed too, until DropDelayed empties the list.
    /// </summary>
    private readonly List<Routine> delayed = [];
    private int emitCounter;

    /// <summary>Nothing is there yet, or any more.</summary>
    private void InitEffects()
    {
        emitCounter = 0;
        DropDelayed();
        studio?.StudioCamera.DetachEffect();
        ClearTexts();
        InitializeMovie();
    }

    /// <summary>White light grows while the notes of Velmo fly out of it.</summary>
    private IEnumerator LeaveForVelmo(float duration)
    {
        Templates.Create("ScenarioVelmoLight", effectLayer);
        SoundManager.Instance.PlaySEOneShot(VelmoSound);
        // A cover that is already active keeps its colour and fades to white from there; an
        // inactive one starts from clear white.
        if (!frontCoverFader.SceneObject.ActiveSelf) frontCoverFader.Set(ColorUtility.WHITE_ALPHA_0);
        return Fade(Color.White, VelmoOutDelay, duration);
    }

    /// <summary>The story does not wait for it. Nobody can hurry it, but who leaves the story.</summary>
    private void Later(float seconds, Action action) => delayed.Add(StartRoutine(After(seconds, action)));

    private void DropDelayed()
    {
        foreach (Routine one in delayed) StopRoutine(one);
        delayed.Clear();
    }

    /// <summary>What cannot be made is left out.</summary>
    private void PlayScenarioEffect(ScenarioSnippet snippet, ScenarioSnippetSpecialEffect effect) =>
        Create(effect.StringValSub, effect.StringVal, effectLayer, ++emitCounter, snippet, effect);

    /// <summary>
    /// Matches by template name, so each running copy of that effect is stopped, not just the
    /// latest.
    /// </summary>
    private void StopScenarioEffect(ScenarioSnippetSpecialEffect effect) =>
        Stop(IsFast, it => it.SnippetSpecialEffect?.StringVal == effect.StringVal);

    private void StopScenarioEffectAll(bool isForceStop)
    {
        // Waiting starts have no object yet that Stop could find, so they are dropped first.
        // Waiting stops go with them.
        DropDelayed();
        Stop(isForceStop || IsFast, static it => it.CurrentState == CommandAnimator.State.Play);
    }

    private void Stop(bool atOnce, Func<ScenarioEffector, bool> isMeant) => Safely.Run(() =>
    {
        // The matches are copied to an array first, so a stop that removes objects cannot disturb
        // the search.
        foreach (ScenarioEffector effector in effectLayer.GetComponentsInChildren<ScenarioEffector>().Where(isMeant).ToArray())
        {
            if (atOnce) effector.ForceStop();
            else effector.Stop();
        }
    });

    private void CleanupEffectObject()
    {
        GameObjectUtility.DestroyInTransform(effectLayer.Transform);
        foreach (ScenarioModelView somebody in characterAllResources.Values) somebody.DetachEffectAll();
    }

    private IEnumerator ChangeCharacterShader(ScenarioSnippet snippet, ScenarioSnippetSpecialEffect effect)
    {
        int id = effect.IntVal;
        yield return WaitCharacterLoaded(id);
        if (!characters.TryGetValue(id, out ScenarioModelView? somebody)) yield break;
        // Somebody who is a hologram already is left alone, so no second object is put around
        // them.
        if (effect.StringVal == Hologram && somebody.CurrentEffectType != ScenarioModelView.ModelEffectType.Hologram)
        {
            AttachModelEffect(ScenarioModelView.ModelEffectType.Hologram, id);
            // The template is called like its bundle.
            string name = Path.GetFileNameWithoutExtension(effect.StringValSub);
            // A path such as "effects/glow.bundle" gives the template "glow". The number in the
            // object's name is the character's id here, not the counter. Without a path the person
            // still becomes a hologram, with nothing around them.
            if (name.Length > 0 && Create(effect.StringValSub, name, somebody.SceneObject, id, snippet, effect) is { } around) somebody.AttachEffect(name, around);
        }
        else if (effect.StringVal == NoShader)
        {
            // None takes the model effect from everybody, whereas DetachEffectAll on the next line
            // is for this one person.
            AttachModelEffect(ScenarioModelView.ModelEffectType.None);
            somebody.DetachEffectAll();
        }
    }

    /// <summary>Its bundle stays open as long as it lives.</summary>
    private static ScenarioEffector? Create(
        string bundle, string template, SceneObject parent, int number, ScenarioSnippet snippet, ScenarioSnippetSpecialEffect effect)
    {
        // Stays null if the template gives nothing, or if the made object has no ScenarioEffector.
        // In the second case the object still remains under its parent.
        ScenarioEffector? effector = null;
        Safely.Run(() =>
        {
            if (BundleReader.Create(bundle, template, parent) is not { } made) return;
            made.Name = string.Create(CultureInfo.InvariantCulture, $"{template}_{number}");
            effector = made.GetComponent<ScenarioEffector>();
            effector?.Setup(snippet, effect);
            effector?.Play();
        });
        return effector;
    }
}
