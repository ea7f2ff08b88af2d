using System.Globalization;
using System.Reflection;

namespace Velmo.Engine;

/// <summary>Component operations called by name, as clips and templates ask for them: without a value, with a text or with a number.</summary>
public static class Operation
{
    /// <summary>The first operation of this name on the object's components, ready to be called; none when there is none.</summary>
    public static Action? Bind(SceneObject on, string name, string? value = null)
    {
        foreach (Component component in on.Components)
            if (Bind(component, name, value) is { } call) return call;
        return null;
    }

    public static Action? Bind(Component on, string name, string? value = null)
    {
        foreach (MethodInfo method in on.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (method.Name != name || method.ReturnType != typeof(void)) continue;
            ParameterInfo[] parameters = method.GetParameters();
            if (parameters.Length == 0) return method.CreateDelegate<Action>(on);
            if (parameters.Length > 1 || value is null) continue;
            Type type = parameters[0].ParameterType;
            if (type == typeof(string)) return With(method.CreateDelegate<Action<string>>(on), value);
            if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) continue;
            if (type == typeof(float)) return With(method.CreateDelegate<Action<float>>(on), number);
            if (type == typeof(int)) return With(method.CreateDelegate<Action<int>>(on), (int)number);
        }

        return null;
    }

    private static Action With<T>(Action<T> operation, T value) => () => operation(value);
}
