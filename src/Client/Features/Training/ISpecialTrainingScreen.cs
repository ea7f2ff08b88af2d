namespace Velmo;

/// <summary>A part of special training: its show, or its result.</summary>
public interface ISpecialTrainingScreen
{
    /// <summary>Called right after the screen was added.</summary>
    /// <param name="onFinished">Called once, when the player has seen it.</param>
    void Setup(SpecialTrainingCardInfo cardInfo, Action? onFinished);
}
