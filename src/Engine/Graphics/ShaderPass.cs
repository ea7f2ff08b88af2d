namespace Velmo.Engine;

/// <summary>One pass of a shader: its code, and how its pixels reach the target.</summary>
public sealed class ShaderPass
{
    private ShaderPass(string shader, string pixels, string corners, string[] words)
    {
        (Shader, Pixels, Corners) = (shader, pixels, corners);
        if (words.Length < 2 || !Enum.TryParse(words[1], ignoreCase: true, out BlendMode blend))
            throw new FormatException($"\"{string.Join(' ', words)}\" names no blend mode: blend, add, multiply or opaque");
        Blend = blend;
        WritesDepth = words.Contains("solid");
        TestsDepth = WritesDepth || words.Contains("depth");
        HidesBack = words.Contains("front");
        HidesFront = words.Contains("back");
        int detail = Array.IndexOf(words, "detail");
        if (detail < 0) return;
        if (!int.TryParse(words.ElementAtOrDefault(detail + 1), out int level)) throw new FormatException("After \"detail\" comes a whole number");
        Detail = level;
    }

    /// <summary>The name of the shader that it belongs to.</summary>
    public string Shader { get; }

    /// <summary>Holds <c>vec4 paint()</c>.</summary>
    public string Pixels { get; }

    /// <summary>May hold <c>vec4 project(vec4 world)</c>; without it the camera's matrix is used.</summary>
    public string Corners { get; }

    public BlendMode Blend { get; }

    public bool TestsDepth { get; }

    public bool WritesDepth { get; }

    public bool HidesBack { get; }

    public bool HidesFront { get; }

    /// <summary>It is left out where <see cref="Graphics.Detail"/> is lower.</summary>
    public int Detail { get; }

    /// <summary>
    /// Reads a shader's text. A line "#pass blend" begins each pass and names its blend mode, then perhaps "depth" (nearer things hide
    /// it), "solid" (and it hides what is behind), "front" (seen from its front alone), "back" (from behind alone: the hull that becomes an
    /// outline) and "detail 300" (left out where there is less). "#corners" and "#pixels" begin the two halves. What stands before the first
    /// pass belongs to all of them.
    /// </summary>
    public static ShaderPass[] Parse(string shader, string text)
    {
        List<ShaderPass> passes = [];
        string sharedPixels = "", sharedCorners = "", pixels = "", corners = "";
        string[]? head = null;
        bool inCorners = false;
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            switch (words.FirstOrDefault())
            {
                case "#pass":
                    EndPass();
                    head = words;
                    inCorners = false;
                    (pixels, corners) = (sharedPixels, sharedCorners);
                    Begin();
                    break;
                case "#corners" or "#pixels":
                    inCorners = words[0] == "#corners";
                    Begin();
                    break;
                default:
                    if (inCorners) corners += line + '\n';
                    else pixels += line + '\n';
                    break;
            }
        }

        EndPass();
        return passes.Count > 0 ? [.. passes] : throw new FormatException("It has no line that begins with #pass");

        // Errors of the driver then name the line of the file.
        void Begin()
        {
            if (inCorners) corners += $"#line {number + 1}\n";
            else pixels += $"#line {number + 1}\n";
        }

        void EndPass()
        {
            if (head is null)
            {
                (sharedPixels, sharedCorners) = (pixels, corners);
                return;
            }

            passes.Add(new ShaderPass(shader, pixels, corners, head));
        }
    }
}
