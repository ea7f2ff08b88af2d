namespace Velmo;

/// <summary>Today's note is struck: its gift leaps out and lands again with a stamp.</summary>
public sealed class LoginBonusStrike : Component
{
    /// <summary>Seconds from note to note while the days before are heard once more.</summary>
    public const float NoteTime = 0.055f;

    private const float LeapHeight = 190, LeapTime = 0.42f, SwellTime = 0.3f;

    [Part] private readonly RectTransform sun = null!;
    [Part] private readonly ParticleSystem sparks = null!;

    public void Play(RectTransform note, RectTransform gift, int day, Action onStruck)
    {
        sun.LocalScale = Vector3.Zero;
        Vector3 size = gift.LocalScale;
        float lead = day % CalendarTune.Length * NoteTime;
        new MotionSequence()
            .AppendCall(Strike)
            .Append(gift.LeapAnchoredTo(gift.AnchoredPosition, LeapHeight, LeapTime))
            .AppendCall(Land)
            .After(lead);

        void Strike()
        {
            onStruck();
            SoundManager.Instance.PlaySEOneShot(CalendarTune.CueOf(day));
            sun.ScaleTo(1, SwellTime).With(Ease.OutBack);
            gift.ScaleTo(size * 1.7f, LeapTime * 0.6f).With(Ease.OutCubic);
        }

        void Land()
        {
            SoundManager.Instance.PlaySEOneShot("SE_COMMON_STAMP");
            sparks.Play();
            gift.ScaleTo(size * 1.25f, SwellTime).With(Ease.OutBack);
            note.PunchScale(new Vector3(0.16f, -0.12f, 0), SwellTime, 2);
        }
    }
}
