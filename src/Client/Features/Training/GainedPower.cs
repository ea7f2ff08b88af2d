namespace Velmo;

/// <summary>What all the work was good for, in one number.</summary>
public sealed class GainedPower : Component
{
    [Part] private readonly CustomText gainText = null!;

    public void Show(int gain) => gainText.Content = $"+{gain:N0}";
}
