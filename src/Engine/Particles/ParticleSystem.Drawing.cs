/*
 * Turns the living particles into camera-facing quads, one for each of the first Count entries of
 * the array that the simulation fills. Size, picture and colour are worked out anew at each draw
 * from the particle's age as a share of its lifetime, so nothing here changes a particle. A system
 * without pictures uses one soft dot, made at first need and shared by all systems, while the glow
 * material belongs to each system.
 */
namespace Velmo.Engine;

public sealed partial class ParticleSystem
{
    private static readonly ValueName GlowName = "_Glow";
    private static readonly Lazy<Sprite> SoftDot = new(CreateSoftDot);

    private Material? glowing;

    /// <summary>Each particle faces the camera.</summary>
    protected internal override void Draw(DrawList list, Camera camera)
    {
        // Particles in the world got world positions at birth; moving them by the transform again
        // would shift them twice.
        Matrix4x4 place = IsInWorld ? Matrix4x4.Identity : Transform.LocalToWorld;
        Vector3 scale = Transform.WorldScale;
        // Half an edge each, since the corners lie on both sides of the middle: a particle of size
        // 1 at scale 1 is one unit wide.
        Vector3 right = camera.Transform.Right * scale.X / 2;
        Vector3 up = camera.Transform.Up * scale.Y / 2;
        // A material set on the renderer wins, and Glow then has no say.
        Material? material = SharedMaterial ?? GlowMaterial();

        for (int i = 0; i < Count; i++)
        {
            ref readonly Particle particle = ref particles[i];
            float life = particle.Age / particle.Lifetime;
            // Each picture gets an equal share of the life: with 4 pictures, life 0.6 gives 2.4
            // and so index 2. The upper bound keeps a life that rounds up to 1 on the last
            // picture.
            Sprite picture = Pictures.Length == 0 ? SoftDot.Value : Pictures[Math.Min((int)(life * Pictures.Length), Pictures.Length - 1)];
            float size = particle.Size * SizeOverLife.At(life, particle.Chance);
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(particle.Rotation));
            Vector3 across = (right * cos + up * sin) * size;
            Vector3 along = (up * cos - right * sin) * size;
            Vector3 middle = Vector3.Transform(particle.Position, place);
            Color color = particle.Color * ColorOverLife.At(life);

            Rect uv = picture.Uv;
            Span<Vertex> corners = list.AddQuads(picture.Texture, 1, material, Values);
            corners[0] = new Vertex(middle - across - along, color, uv.Min);
            corners[1] = new Vertex(middle - across + along, color, new Vector2(uv.Min.X, uv.Max.Y));
            corners[2] = new Vertex(middle + across + along, color, uv.Max);
            corners[3] = new Vertex(middle + across - along, color, new Vector2(uv.Max.X, uv.Min.Y));
        }
    }

    /// <summary>What covers shares draw calls with everything else and needs no material.</summary>
    private Material? GlowMaterial()
    {
        if (Glow <= 0) return null;
        // Made once and kept; later changes of Glow only write the new value into it.
        glowing ??= new Material(Shader.Find("Velmo/Glow"));
        if (glowing.Values.Float(GlowName) != Glow) glowing.Values.Set(GlowName, Glow);
        return glowing;
    }

    private static Sprite CreateSoftDot()
    {
        const int size = 64;
        var pixels = new byte[size * size];
        for (int i = 0; i < pixels.Length; i++)
        {
            var place = new Vector2(i % size + 0.5f, i / size + 0.5f);
            // Falls from 1 in the middle to 0 at a distance of 32 pixels; the corners lie further
            // out and are held at 0.
            float light = Math.Max(0, 1 - Vector2.Distance(place, new Vector2(size / 2f)) / (size / 2f));
            // An S-curve that is flat at both ends, so neither the middle nor the rim shows an
            // edge: 0.5 stays 0.5 and is stored as 127.
            pixels[i] = (byte)(255 * light * light * (3 - 2 * light));
        }

        var texture = new Texture(size, size, TextureFormat.R8) { Name = "soft dot" };
        texture.Write(pixels);
        return new Sprite(texture);
    }
}
