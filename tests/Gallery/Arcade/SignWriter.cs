using Content.Geometry;
using Content.Materials;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade;

namespace Gallery.Arcade;

/// <summary>Cuts the letters of a sign, again whenever its text changes.</summary>
internal sealed class SignWriter : Component
{
    private const float LineHeight = 1.7f;

    private Sign _sign = null!;
    private MeshRenderer _letters = null!;

    protected override void Awake()
    {
        _sign = SceneObject.Require<Sign>();
        _letters = SceneObject.Add<MeshRenderer>();
        _letters.CastsShadows = false;
        _sign.Changed += Cut;
        Cut();
    }

    protected override void OnDestroy() => _sign.Changed -= Cut;

    private void Cut()
    {
        var mesh = new MeshBuilder().Use(Palette.Glow(_sign.Color, 3));
        var lines = _sign.Text.Split('\n');
        foreach (var (i, line) in lines.Index())
        {
            var middle = ((lines.Length - 1) / 2f - i) * LineHeight - 0.5f;
            if (line.Trim().Length > 0)
            {
                using var _ = mesh.At(0, middle * _sign.LetterHeight, 0);
                mesh.Text(line, _sign.LetterHeight, typeface: Typeface.Sans);
            }
        }

        (_letters.Mesh, _letters.SharedMaterials) = mesh.Build("Letters");
    }
}
