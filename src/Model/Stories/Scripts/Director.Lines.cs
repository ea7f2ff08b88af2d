namespace Velmo;

/// <content>What is said, how it looks and who listens.</content>
public sealed partial class Director
{
    /// <summary>Seconds for a letter, by which sounds find their place in a line.</summary>
    private const float LetterTime = 0.06f;

    /// <summary>Seconds until the first listener turns, and from one to the next.</summary>
    private const float FirstTurn = 0.25f, NextTurn = 0.35f;

    /// <summary>Seconds that a strong face lasts.</summary>
    private const float StrongFaceTime = 2.2f;

    private Actor? lastSpeaker;

    private void Say(SpokenStep said, bool isSilentAfter)
    {
        Actor[] speakers = said.IsByAll ? [.. present] : [.. said.Speakers.Select(person => Find(said.Line, person, "speaks")).OfType<Actor>()];
        if (speakers.Length == 0 && said.IsByAll) faults.Add(new ScriptFault(said.Line, "nobody is there who could say it"));
        List<ScenarioSnippetTalkMotion> motions = [];
        foreach (Actor speaker in speakers)
        {
            speaker.LinesSaid++;
            ScriptCue first = said.Cues.FirstOrDefault(cue => cue.At == 0 && cue.IsOfPerson && (cue.Person ?? speaker.Person) == speaker.Person) ?? new ScriptCue(0);
            motions.Add(MotionOf(speaker, first, said.Speakers.Count == 1 ? lastSpeaker : null));
        }

        foreach (ScriptCue cue in said.Cues.Where(cue => cue.IsOfPerson && (cue.At > 0 || (cue.Person is { } other && !said.Speakers.Contains(other)))))
            foreach (Actor? actor in cue.Person is { } named ? [Find(said.Line, named, "does something")] : (Actor?[])speakers)
                if (actor is not null) motions.Add(Shown(actor, cue));

        var talk = new ScenarioSnippetTalk
        {
            TalkCharacters = said.IsByAll ? [new() { Character2dId = ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL }]
                : speakers.Length > 0 ? [.. speakers.Select(static speaker => new ScenarioSnippetTalkCharacter { Character2dId = speaker.Person.Id })] : [new()],
            WindowDisplayName = said.Name, Body = said.Text, Motions = [.. motions.OrderBy(static motion => motion.TimingSyncValue)],
            Voices = VoicesOf(said, speakers), WhenFinishCloseWindow = isSilentAfter,
        };
        AddSounds(talk, said);
        scene.Add(talk);
        foreach (Actor speaker in speakers) CalmDown(speaker, StrongFaceTime);
        if (speakers.Length == 1) Listen(speakers[0], said);
        lastSpeaker = speakers.Length == 1 ? speakers[0] : null;
    }

    /// <summary>How somebody begins a line. Each line says it anew, for who reads fast sees nothing of the middle of a line.</summary>
    private ScenarioSnippetTalkMotion MotionOf(Actor speaker, ScriptCue cue, Actor? listener)
    {
        if (!cue.IsOfPerson && speaker != lastSpeaker) cue = cue with { Face = Calm };
        ScenarioSnippetTalkMotion shown = cue.IsOfPerson ? Shown(speaker, cue) : new ScenarioSnippetTalkMotion { Character2dId = speaker.Person.Id, FacialName = FaceOf(speaker.Face) };
        if (shown.MotionName.Length == 0 && listener is not null && listener != speaker && present.Contains(listener)) shown.MotionName = Turn(speaker, listener) ?? "";
        return shown;
    }

    /// <summary>A face with what the body knows of it, or a gesture with its own face.</summary>
    private ScenarioSnippetTalkMotion Shown(Actor actor, ScriptCue cue)
    {
        ScriptGesture? gesture = cue.Gesture ?? (words.FindGesture(cue.Face, cue.Face) is { } own && actor.IsFresh(own) ? own : null);
        bool hasOwnFace = gesture is { LastFace.Length: > 0 } && (cue.Face.Length == 0 || (cue.Gesture is null && gesture.Word == cue.Face));
        var shown = new ScenarioSnippetTalkMotion
        {
            Character2dId = actor.Person.Id, MotionName = gesture?.MotionOf(actor.Person) ?? "", TimingSyncValue = cue.At,
            FacialName = hasOwnFace ? gesture!.FaceOf(actor.Person) : cue.Face.Length > 0 ? FaceOf(cue.Face) : SameFace,
        };
        if (gesture is not null) actor.Pose = gesture.Name;
        if (hasOwnFace) actor.Face = gesture!.LastFace;
        else if (cue.Face.Length > 0) actor.Face = cue.Face;
        actor.ShownFace = cue.Face.Length > 0 ? cue.Face : actor.Face;
        return shown;
    }

    /// <summary>All others turn to whoever speaks, the nearest first, and nobody at the same time. Who has turned away stays so until it is their turn.</summary>
    private void Listen(Actor speaker, SpokenStep said)
    {
        float delay = FirstTurn;
        foreach (Actor listener in present.Where(it => it != speaker && !it.IsAsleep && !said.Cues.Any(cue => cue.Person == it.Person)).OrderBy(it => Math.Abs(XOf(it) - XOf(speaker))))
        {
            string? turn = listener.HasTurnedAway ? null : Turn(listener, speaker), face = listener.CalmerFace;
            if (turn is null && face is null) continue;
            listener.Face = listener.ShownFace = face ?? listener.Face;
            scene.AddBesideTalk(MotionFor(listener, turn ?? "", face is null ? SameFace : FaceOf(face)), delay);
            delay += NextTurn;
        }
    }

    private void CalmDown(Actor actor, float delay)
    {
        // A gesture's own face has calmed down by its end, and whoever is glad stays so until somebody else speaks.
        if (actor.CalmerFace is not { } face || actor.Face != actor.ShownFace || actor.Face is "joy" or "smile") return;
        actor.Face = face;
        scene.AddBesideTalk(MotionFor(actor, "", FaceOf(face)), delay);
    }

    private void AddSounds(ScenarioSnippetTalk talk, SpokenStep said)
    {
        if (said.Cues.FirstOrDefault(static cue => cue.Sound.Length > 0) is { } sound)
            (talk.RequirePlaySound, talk.SoundReferenceIdx) = (true, scene.AddToTalk(new ScenarioSnippetSound { Se = sound.Sound, Duration = sound.At * LetterTime }));
        if (said.Cues.FirstOrDefault(static cue => cue.Effect.Length > 0) is { } effect)
        {
            (talk.RequirePlayEffect, talk.EffectReferenceIdx) = (true, scene.AddToTalk(new ScenarioSnippetSpecialEffect
            {
                EffectType = ScenarioSnippetSpecialEffect.SpecialEffectType.PlayScenarioEffect, StringVal = effect.Effect,
                StringValSub = AssetBundleNames.GetScenarioEffectName(effect.Effect), Duration = effect.At * LetterTime,
            }));
        }
    }

    private static ScenarioSnippetCharacterLayout MotionFor(Actor actor, string motion, string face) =>
        new() { Character2dId = actor.Person.Id, MotionName = motion, FacialName = face };
}
