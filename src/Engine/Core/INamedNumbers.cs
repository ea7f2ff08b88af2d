namespace Velmo.Engine;

/// <summary>A component with numbers that only its data know. Clips find them by name, before its properties.</summary>
public interface INamedNumbers
{
    FloatProperty? FindNumber(string name);
}
