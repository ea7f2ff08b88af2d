/*
 * Stands in for the OpenGL driver: a graphics device asks FindFunction for each function by name
 * and gets a pointer to one of five small methods. Those that must return something give plausible
 * answers, and the rest do nothing.
 */
using System.Runtime.InteropServices;

namespace Velmo.Client.Bench.Live;

/// <summary>A graphics driver that takes every command and draws nothing. What is left is the game's own work.</summary>
internal static unsafe class IdleCard
{
    private static readonly nint Name = Marshal.StringToCoTaskMemUTF8("Idle card");
    private static uint lastName;

    /// <summary>
    /// The order matters: glGenerateMipmap also begins with glGen but takes no array, so Generate
    /// would write through a pointer that was never passed.
    /// </summary>
    public static nint FindFunction(string name) => name switch
    {
        "glGetString" => (nint)(delegate* unmanaged<nint>)&GetString,
        "glCreateShader" or "glCreateProgram" => (nint)(delegate* unmanaged<uint>)&Create,
        "glGetShaderiv" or "glGetProgramiv" => (nint)(delegate* unmanaged<uint, uint, int*, void>)&Answer,
        _ when name.StartsWith("glGen", StringComparison.Ordinal) && name != "glGenerateMipmap" => (nint)(delegate* unmanaged<int, uint*, void>)&Generate,
        _ => (nint)(delegate* unmanaged<void>)&DoNothing,
    };

    [UnmanagedCallersOnly]
    private static nint GetString() => Name;

    [UnmanagedCallersOnly]
    private static uint Create() => ++lastName;

    /// <summary>All compiles well, and no program asks for values.</summary>
    [UnmanagedCallersOnly]
    private static void Answer(uint of, uint question, int* answer)
    {
        const uint activeUniforms = 0x8B86;
        *answer = question == activeUniforms ? 0 : 1;
    }

    [UnmanagedCallersOnly]
    private static void Generate(int count, uint* names)
    {
        // Shaders, programs and generated objects share one counter. After 5, a request for three
        // yields 6, 7 and 8; 0 means no object in OpenGL.
        for (int i = 0; i < count; i++) names[i] = ++lastName;
    }

    [UnmanagedCallersOnly]
    private static void DoNothing()
    {
    }
}
