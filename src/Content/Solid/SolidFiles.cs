using System.Text;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>Writes a figure as the game loads it: a template with bones that swing, the mesh that they hold, a material and its pictures.</summary>
internal sealed class SolidFiles(Figure figure, Traits person)
{
    private readonly SolidMesh mesh = new(figure, person.Height);

    /// <param name="pictures">What the names of its pictures begin with; they end with C for colour, S for shade, V for line.</param>
    public IEnumerable<(string File, byte[] Data)> All(string pictures) => [($"{figure.Name}.xml", TextOf(new SolidTemplate(mesh))), .. Parts(pictures)];

    /// <summary>A body for those who stand, and the same for those who sit and who carry a guitar.</summary>
    public IEnumerable<(string File, byte[] Data)> AllOfBody(string pictures, Figure strap)
    {
        var strapFiles = new SolidFiles(strap, person);
        return
        [
            .. All(pictures), .. strapFiles.Parts("tex_strap"), ("sit_body.xml", TextOf(new SolidTemplate(mesh, sits: true))),
            ("guitar_body.xml", TextOf(new SolidTemplate(mesh).Show(strapFiles.mesh))),
        ];
    }

    /// <summary>Two pictures that give a figure other colours.</summary>
    public static IEnumerable<(string File, byte[] Data)> Colours(Figure figure, string pictures) =>
        [figure.Atlas.Write($"{pictures}_C"), figure.Atlas.Write($"{pictures}_S", static color => color.Shade)];

    private static byte[] TextOf(SolidTemplate template) => Encoding.UTF8.GetBytes(template.ToString());

    private IEnumerable<(string File, byte[] Data)> Parts(string pictures) =>
    [
        (figure.Name + ModelFile.Extension, mesh.Write()), (figure.Name + MaterialFile.Extension, Encoding.UTF8.GetBytes(Material(pictures))),
        .. Colours(figure, pictures), figure.Atlas.Write($"{pictures}_V", static color => color.Line, isHalf: true),
    ];

    /// <summary>The skin is that of whom the clothes were made for, until somebody else wears them.</summary>
    private string Material(string pictures)
    {
        MasterGameCharacterUnit look = CharacterTables.LookOf(person);
        return $"""
            Velmo/Person
            _MainTex {pictures}_C
            _ShadowTex {pictures}_S
            _ValueTex {pictures}_V
            _DefaultSkinColor {look.skinColorCode}
            _Shadow1SkinColor {look.skinShadowColorCode1}
            _Shadow2SkinColor {look.skinShadowColorCode2}
            """;
    }
}
