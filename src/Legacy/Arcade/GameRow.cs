/*
 * Sets up ten cabinets in two rows of five, back to back, each with its name, a call to start and
 * a prize figure pressed flat as its picture. Everything happens in Machines, and nothing needs an
 * update afterwards. The pictures share one bright material, which is made once for the class.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Arcade;

/// <summary>Two rows of machines, back to back, that wait for players.</summary>
public static class GameRow
{
    /// <summary>
    /// From middle to middle; cabinets 0.9 wide leave a gap of 0.15.
    /// </summary>
    private const float Spacing = 1.05f;

    private static readonly (string Name, string Figure, uint Color)[] Games =
    [
        ("MOON POST", "Rocket", 0x38D8FF),
        ("POND RUSH", "Duck", 0xFFD24A),
        ("TIN TWINS", "Robot", 0x60FF90),
        ("LAST HEART", "Heart", 0xFF3C9C),
        ("NIGHT MAIL", "Rocket", 0xC080FF),
    ];

    private static readonly Material Screen = LitScreen();

    [Corner(x: 14.2f, z: 15)]
    public static void Machines(SceneObject corner)
    {
        for (var i = 0; i < 2 * Games.Length; i++)
        {
            var (column, isBehind) = (i % Games.Length, i >= Games.Length);
            // Steps through the five games by two, so each row has every game once: 0, 2, 4, 1, 3
            // in front and 1, 3, 0, 2, 4 behind. Machines that stand back to back differ. An even
            // number of games would repeat some and drop others.
            var (name, figure, color) = Games[(i * 2 + (isBehind ? 1 : 0)) % Games.Length];
            var place = corner.AddChild("Machine");
            place.Transform.LocalPosition = new((column - 2) * Spacing, 0, isBehind ? 0.45f : -0.45f);
            place.Transform.LocalRotation = Quaternion.Euler(0, isBehind ? 180 : 0);
            place.AddBox("ArcadeCabinet", new(0, 1, 0), new(0.9f, 2, 0.8f), 0x3A2E6A);
            place.AddSign(name, new(0, 1.83f, -0.42f), 0.075f, color);
            place.AddSign("PRESS START", new(0, 1.125f, -0.42f), 0.045f, color);

            var picture = place.AddChild("Picture");
            picture.Transform.LocalPosition = new(0, 1.23f, -0.41f);
            // Squeezes the solid figure to a twentieth of its depth, so that it lies on the
            // cabinet's face like a picture.
            picture.Transform.LocalScale = new(1, 1, 0.05f);
            picture.Add(new MeshRenderer { Mesh = PrizeFigures.Build(figure, grain: 1), SharedMaterials = [Screen] });
        }
    }

    private static Material LitScreen()
    {
        // A copy, because Paint is shared and brightening it directly would change whatever else
        // uses it.
        var screen = Props.Paint.Copy();
        screen.Emission *= 5;
        return screen;
    }
}
