namespace Velmo;

/// <summary>Decides when eyes shut and open: by itself at random, or once when a motion asks for it.</summary>
public sealed class Model2DEyeBlinkController : Component
{
    private PuppetValue[] eyes = [];
    private bool isOverriding, doSleep;
    private float blinkRadian, eyeValue = 1;

    /// <summary>People who wake together don't blink together.</summary>
    private float untilTime = RandomNumbers.General.Range(0f, 2);

    private EyeBlink? command;

    public enum Status
    {
        Ready = 0,
        Closing = 1,
        Opening = 2,
        Sleep = 3,
    }

    /// <summary>Seconds between two blinks.</summary>
    public float Mean { get; set; } = 2.5f;

    /// <summary>By so much a pause is longer or shorter.</summary>
    public float MaximumDeviation { get; set; } = 2;

    /// <summary>Radians a second: a blink lasts π of them.</summary>
    public float Speed { get; set; } = 10;

    public Status CurrentStatus { get; private set; }

    /// <param name="isOverriding">On: motions have no say about the eyes. Off: both together shut them.</param>
    public void SetEyes(PuppetValue[] parameters, bool isOverriding) => (eyes, this.isOverriding) = (parameters, isOverriding);

    /// <summary>No more blinks. One that has begun ends with open eyes.</summary>
    public void Sleep()
    {
        if (CurrentStatus == Status.Ready) CurrentStatus = Status.Sleep;
        doSleep = true;
    }

    /// <summary>Also ends a blink that a motion has asked for.</summary>
    public void WakeUp()
    {
        if (CurrentStatus == Status.Sleep) CurrentStatus = Status.Ready;
        doSleep = false;
        command = null;
    }

    /// <summary>Whoever is awake blinks at once.</summary>
    public void Reset() => (untilTime, blinkRadian) = (0, 0);

    /// <summary>One blink, in seconds. While one of these is under way, it goes on instead.</summary>
    public void PlayCommand(float closingTime, float closedTime, float openingTime) =>
        command ??= new EyeBlink(eyeValue, closingTime, closedTime, openingTime);

    protected override void OnLateUpdate()
    {
        if (command is null) BlinkByItself();
        else if (!command.Step(Time.DeltaTime, out eyeValue)) command = null;
        foreach (PuppetValue eye in eyes) eye.Value = isOverriding ? eyeValue : eye.Value * eyeValue;
    }

    private void BlinkByItself()
    {
        if (CurrentStatus is Status.Ready or Status.Sleep)
        {
            // Whoever was woken in the middle of a blink opens their eyes again.
            eyeValue = MathF.Min(1, eyeValue + Time.DeltaTime * Speed);
            if (CurrentStatus == Status.Sleep || (untilTime -= Time.DeltaTime) >= 0) return;
            blinkRadian = -MathF.PI / 2;
        }

        blinkRadian += Time.DeltaTime * Speed;
        CurrentStatus = blinkRadian < 0 ? Status.Closing : Status.Opening;
        eyeValue = MathF.Abs(MathF.Sin(blinkRadian));
        if (blinkRadian < MathF.PI / 2) return;
        eyeValue = 1;
        CurrentStatus = doSleep ? Status.Sleep : Status.Ready;
        untilTime = Mean + RandomNumbers.General.Range(-MaximumDeviation, MaximumDeviation);
    }
}
