using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>A standing person, painted by the painters of the cards and taken apart into layers that bend.</summary>
internal sealed class LivingPerson
{
    private LivingPerson(PuppetModel model, SKImage picture) => (Model, Picture) = (model, picture);

    public PuppetModel Model { get; }

    public SKImage Picture { get; }

    /// <summary>All files of the person, and the record that names them.</summary>
    public IEnumerable<(string File, byte[] Data)> Files(string name, Clip idle)
    {
        var record = new Model2DBuildModelData
        {
            ModelFileName = name + PuppetFile.Extension, TextureNames = [$"{name}.webp"], PhysicsFileName = $"{name}.json",
            AdditionalMotionData = [new Model2DBuildMotion { ClipAssetName = idle.Name }],
        };
        yield return (Model2DBuildModelData.FileName, Encoding.UTF8.GetBytes(Json.Write(record)));
        yield return (record.ModelFileName, PuppetFile.Write(Model));
        yield return (record.TextureNames[0], Drawing.Picture.Webp(Picture));
        yield return (record.PhysicsFileName, Encoding.UTF8.GetBytes(Json.Write(Springs.All)));
        yield return (idle.Name + ClipFile.Extension, ClipFile.Write(idle));
    }

    public static LivingPerson Paint(Traits person, Stance stance, IReadOnlyList<string> arms, Placing? placing = null, LayerLight? light = null)
    {
        Placing place = placing ?? Placing.BesideMenus;
        Pose trunk = stance.Pose;
        Outfit clothes = person.Outfits["day"];
        var pulls = new PullBook(stance.Rests, arms);
        var posture = new Posture(pulls, new Head(0, 0, grown: person.Face.Grown).Matrix);
        // Somebody with very long hair gets a little fewer pixels for each of it.
        for (float size = 1; ; size *= 0.94f)
        {
            var sheet = new LayerSheet(size, light);
            var head = new HeadLayers(sheet, person, clothes, pulls, posture);
            var body = new BodyLayers(sheet, new Body(person.Build, trunk), clothes, person.Face.Skin, posture);
            var limbs = new ArmLayers(sheet, person, clothes, trunk, [.. arms.Select(ArmSet.Of)], pulls, posture);
            SKImage? picture = sheet.Bind();
            sheet.Discard();
            if (picture is null) continue;

            var stack = new LayerStack(picture.Height);
            head.AddBehind(stack);
            body.AddBehind(stack);
            limbs.Add(stack, ArmPlace.Behind);
            body.AddTrunk(stack);
            limbs.Add(stack, ArmPlace.Beside);
            body.AddNeckwear(stack);
            limbs.Add(stack, ArmPlace.OnChest);
            head.AddFace(stack);
            limbs.Add(stack, ArmPlace.OnFace);
            var model = new PuppetModel
            {
                Origin = place.Origin, UnitSize = place.UnitSize, Parameters = pulls.Parameters, Pulls = pulls.All, Layers = stack.All,
            };
            return new LivingPerson(model, picture);
        }
    }
}

/// <summary>Where on the painting the model's origin lies, and how large a unit is in the world.</summary>
internal readonly record struct Placing(Vector2 Origin, float UnitSize)
{
    /// <summary>Lets a view of 1024 lines show head to thighs, with room for the tallest hat.</summary>
    public static readonly Placing BesideMenus = new(new Vector2(0, -15), 0.002f);
}
