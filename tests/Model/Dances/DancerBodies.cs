/*
 * Builds a DancerBody from joint positions written out by hand, so that dances can be posed
 * without loading a model. Create lists the joints from the root outwards, mirrors arms and legs
 * by the sign of x, and wraps the list in a Rig.
 */
namespace Velmo.Model.Tests.Dances;

/// <summary>Somebody with joints, but without a surface.</summary>
internal static class DancerBodies
{
    /// <param name="height">In metres.</param>
    /// <param name="broad">How broad the shoulders are beside others'.</param>
    public static DancerBody Create(float height = 1.6f, float broad = 1)
    {
        // The root has parent -1 and stands first, so that the others can find it.
        List<RigJoint> joints = [new("Position", -1, default)];
        Add("hips", "Position", 0, 0.52f, 0);
        Add("spine", "hips", 0, 0.63f, 0);
        Add("chest", "spine", 0, 0.7f, 0);
        Add("Neck", "chest", 0, 0.81f, -0.01f);
        Add("Head", "Neck", 0, 0.86f, -0.01f);
        // Left lies at negative x. Toe names are given in full because they don't follow the
        // "name.side" pattern of the other joints.
        foreach ((string side, string toe, float x) in ((string, string, float)[])[("left", "Left_Toe", -1), ("right", "Right_Toe", 1)])
        {
            // Breadth moves the arm outwards without making it longer: at 1.25 the left upper arm
            // starts at -0.125 and the hand hangs at -0.295, still 0.17 further out.
            float shoulder = x * 0.1f * broad;
            Add($"shoulder.{side}", "chest", x * 0.015f, 0.8f, 0);
            Add($"upperArm.{side}", $"shoulder.{side}", shoulder, 0.79f, 0);
            Add($"forearm.{side}", $"upperArm.{side}", shoulder + x * 0.09f, 0.66f, 0);
            Add($"hand.{side}", $"forearm.{side}", shoulder + x * 0.17f, 0.55f, 0);
            Add($"thigh.{side}", "hips", x * 0.05f, 0.51f, 0);
            Add($"shin.{side}", $"thigh.{side}", x * 0.045f, 0.28f, 0.001f);
            Add($"foot.{side}", $"shin.{side}", x * 0.04f, 0.05f, -0.01f);
            Add(toe, $"foot.{side}", x * 0.04f, 0.015f, 0.05f);
        }

        // Positions are the same for each height; the height goes to the body, not into the
        // joints.
        return new DancerBody(new Rig(joints), height, []);

        // The parent is looked up among the joints added so far, so it must come before its
        // children. A name not found gives -1, the same as the root's.
        void Add(string name, string parent, float x, float y, float z) =>
            joints.Add(new RigJoint(name, joints.FindIndex(joint => joint.Name == parent), new Vector3(x, y, z)));
    }
}
