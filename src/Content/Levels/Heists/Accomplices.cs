using Content.Baking;
using Content.Characters;
using Content.Geometry;
using Content.Materials;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Levels;

/// <summary>Those who wait for the crew outside. Nobody minds them, and nobody can harm them.</summary>
internal static class Accomplices
{
    /// <summary>From his feet up to his folded arms, while he leans on them.</summary>
    private const float ElbowHeight = 1.02f;

    /// <summary>Leans out of a window that he has wound down, and whose middle is the origin. Whoever talks to him looks along +z.</summary>
    public static SceneObject AtWindow(Entry<SceneObject> who, Vector2 window)
    {
        var person = Waiting(who, "LeanOut", new(new(0, -window.Y / 2 - ElbowHeight, 0.11f), Quaternion.Euler(0, 180)));
        person.AddChild(LevelBuilder.Movable("Window", opening => DrawWindow(opening, window)));
        return person;
    }

    /// <param name="feet">From where one talks to him.</param>
    /// <param name="heading">0 for one who turns his back.</param>
    /// <param name="waiting">One of <see cref="Acts"/>.</param>
    public static SceneObject Standing(Entry<SceneObject> who, Vector3 feet, float heading, string waiting) =>
        Waiting(who, waiting, new(feet, Quaternion.Euler(0, heading)));

    private static SceneObject Waiting(Entry<SceneObject> who, string waiting, Pose pose)
    {
        var root = new SceneObject(who.Name);
        var figure = root.AddChild(who.Value.Clone());
        figure.Transform.LocalPose = pose;
        root.Add(new Accomplice { _animator = figure.Require<Animator>(), _waiting = waiting });
        return root;
    }

    private static void DrawWindow(LevelBuilder opening, Vector2 size)
    {
        opening.Use(Palette.Plain(0x05070A)).Picture(new(0, 0, -0.012f), size);
        using var frame = opening.At(0, 0, -0.014f);
        opening.Use(Palette.Rubber).Frame(new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), 0.025f);
        opening.Box(new(0, -size.Y / 2, -0.01f), new(size.X + 0.04f, 0.03f, 0.05f), 0.008f);
    }
}
