using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>One value that several clips move together. Where none of them has a say, it comes back to rest.</summary>
internal sealed class MixedValue
{
    private readonly TrackTarget target;
    private readonly bool isRotation;
    private readonly Vector4 rest;
    private readonly Vector3 restAngles;
    private Vector4 now, sum, share, everMoved;

    /// <param name="isRotation">Its curves are angles or a quaternion, and it turns the short way.</param>
    public MixedValue(TrackTarget target, string path, bool isRotation)
    {
        (this.target, Path, this.isRotation) = (target, path, isRotation);
        target.ReadRest(MemoryMarshal.CreateSpan(ref rest.X, 4));
        if (isRotation) restAngles = Angles.FromQuaternion(rest.AsQuaternion());
    }

    public string Path { get; }

    public void Begin() => now = rest;

    /// <summary>Adds what a clip of the running layer says.</summary>
    public void Add(Curve?[] curves, float time, float weight)
    {
        Vector4 value = default, said = default;
        for (int i = 0; i < curves.Length; i++)
        {
            if (curves[i] is not { } curve) continue;
            value[i] = curve.At(time);
            said[i] = 1;
        }

        if (isRotation)
        {
            if (curves.Length < 4) value = Angles.ToQuaternion(Vector3.Lerp(restAngles, value.AsVector3(), said.AsVector3())).AsVector4();
            if (Vector4.Dot(value, sum == default ? rest : sum) < 0) value = -value;
            said = Vector4.One;
        }

        sum += value * said * weight;
        share += said * weight;
        everMoved = Vector4.Max(everMoved, said);
    }

    /// <summary>Lays what the layer has gathered over what lies below.</summary>
    public void Cover(float strength, bool isAdditive)
    {
        if (share == default) return;
        Vector4 amount = Vector4.Min(share * strength, Vector4.One);
        if (isRotation)
        {
            Quaternion turn = Quaternion.Normalize(sum.AsQuaternion()), below = now.AsQuaternion();
            if (isAdditive) turn = below * Quaternion.Inverse(rest.AsQuaternion()) * turn;
            now = Quaternion.Slerp(below, turn, amount.X).AsVector4();
        }
        else
        {
            Vector4 mean = sum / Vector4.Max(share, new Vector4(1e-6f));
            now += ((isAdditive ? mean - rest : mean - now) * amount);
        }

        (sum, share) = (default, default);
    }

    /// <summary>Numbers that no clip ever moves stay with whoever else sets them.</summary>
    public void Write()
    {
        if (everMoved == default || !target.Owner.IsAlive()) return;
        Vector4 values = everMoved == Vector4.One ? now : Vector4.Lerp(Read(), now, everMoved);
        target.Write(MemoryMarshal.CreateReadOnlySpan(ref values.X, 4));
    }

    private Vector4 Read()
    {
        Vector4 values = default;
        target.Read(MemoryMarshal.CreateSpan(ref values.X, 4));
        return values;
    }
}
