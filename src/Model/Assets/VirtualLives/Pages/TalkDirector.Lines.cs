/*
 * Turns one spoken step into talk, motion, face and sound events. Say moves the shared clock on
 * until its speakers can talk, places the cues within the line, then lets the others turn and
 * strong faces settle. All of it goes through Add, so times count from the clock as Say has set
 * it. A performer's face and turn change at once, even where the event comes later.
 */
namespace Velmo;

/// <content>What is said, and what listeners make of it.</content>
public sealed partial class TalkDirector
{
    /// <summary>Seconds until the first listener turns, and from one to the next.</summary>
    private const float FirstTurn = 0.25f, NextTurn = 0.3f;

    /// <summary>How strong faces calm down.</summary>
    private static readonly Dictionary<string, string> Calmer = new()
    {
        ["laugh"] = "joy", ["surprise"] = "earnest", ["angry"] = "sulk", ["wink"] = "joy", ["yawn"] = "sleepy",
    };

    /// <summary>
    /// Returns the length of the line and a breath, counted from the clock it has just moved. With
    /// no speaker present it returns 0 and leaves the clock alone.
    /// </summary>
    private float Say(SpokenStep said)
    {
        Performer[] speakers = said.IsByAll ? [.. present] : [.. said.Speakers.Select(person => Find(said.Line, person, "speaks")).OfType<Performer>()];
        if (speakers.Length == 0) return 0;
        // No line starts before the light is there or while one of its speakers still walks.
        time = MathF.Max(MathF.Max(time, FirstLine), speakers.Max(static speaker => speaker.FreeFrom));
        float length = speakers.Max(speaker => lengthOf(speaker.Person, said.Text));
        if (length <= 0) faults.Add(new ScriptFault(said.Line, "nobody would hear this line: it has no syllables"));
        foreach (Performer speaker in speakers)
        {
            Rotate(speaker, TowardAudience(speaker.Place));
            // These cues come before the call is noted, so the call carries the last face they
            // set.
            foreach (ScriptCue cue in said.Cues.Where(cue => cue.IsOfPerson && cue.Person is null)) Show(speaker, cue, TimeOf(cue, said, length));
            string cueName = FormattableString.Invariant($"voice_{name}_{calls.Count + 1:00}");
            calls.Add(new ScriptCall(cueName, speaker.Person, said.Text, speaker.Face, IsSung: false));
            // Of several who say the same, one reads it once.
            Add(new CharacterTalkEvent { Character3dId = speaker.Person.Id, Serif = speaker == speakers[0] ? said.Text : null, VoiceKey = cueName, Duration = length });
        }

        // Sounds and the reactions of named people stand outside the loop above, so that a line
        // said by three does not repeat them three times.
        foreach (ScriptCue cue in said.Cues)
        {
            if (cue.Sound.Length > 0) Add(new SoundEvent { SoundKey = SoundOf(cue.Sound) }, TimeOf(cue, said, length));
            if (cue.Person is { } other && Find(said.Line, other, "does something") is { } performer) Show(performer, cue, TimeOf(cue, said, length));
        }

        if (speakers.Length == 1) Listen(speakers[0]);
        foreach (Performer speaker in speakers) CalmDown(speaker, length);
        return length + (said.Text.EndsWith('?') ? AfterQuestion : Breath);
    }

    /// <summary>
    /// A cue at character 5 of 20 in a line of 4 s comes after 1 s. An empty text counts as one
    /// character, which avoids a division by zero.
    /// </summary>
    private static float TimeOf(ScriptCue cue, SpokenStep said, float length) => length * cue.At / Math.Max(1, said.Text.Length);

    /// <summary>All others turn to whoever speaks, but not from the audience.</summary>
    private void Listen(Performer speaker)
    {
        float later = FirstTurn;
        foreach (Performer listener in present.Where(it => it != speaker).OrderBy(it => Vector3.Distance(it.Place, speaker.Place)))
        {
            float ahead = TowardAudience(listener.Place);
            // A listener who faces the audience at 180 and has the speaker at 90 turns to 180 -
            // 0.42 * 90 = 142.2.
            Rotate(listener, ahead + Attention * Difference(ahead, Angle(listener.Place, speaker.Place)), later);
            later += NextTurn;
        }
    }

    private void Show(Performer performer, ScriptCue cue, float later)
    {
        // A cue without a gesture of its own borrows the one that belongs to its face.
        ScriptGesture? gesture = cue.Gesture ?? words.Story.FindGesture(cue.Face, cue.Face);
        string face = cue.Face.Length > 0 ? cue.Face : gesture?.LastFace ?? "";
        if (face.Length > 0) performer.Face = face;
        Add(new CharacterMotionEvent
        {
            Character3dId = performer.Person.Id, MotionKey = gesture is null ? null : MotionOf(performer, gesture.Name), FaicialKey = face.Length > 0 ? face : null, RotationY = performer.Turn,
        }, later);
    }

    /// <summary>
    /// One step only, a second after the line: "laugh" becomes "joy", which has no entry itself and
    /// stays.
    /// </summary>
    private void CalmDown(Performer performer, float later)
    {
        if (!Calmer.TryGetValue(performer.Face, out string? calm)) return;
        performer.Face = calm;
        Add(new CharacterMotionEvent { Character3dId = performer.Person.Id, FaicialKey = calm, RotationY = performer.Turn }, later + 1);
    }
}
