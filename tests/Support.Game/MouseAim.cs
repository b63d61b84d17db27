using Engine.Input;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

internal static class MouseAim
{
    /// <summary>A part of the way, since the mouse is a frame or two ahead of the hero. Gives the degrees that are left.</summary>
    public static float TurnTowards(
        this InputFeed hands,
        SceneObject hero,
        Vector3 point,
        bool isLevel = false,
        float countsPerDegreeLeft = 4
    )
    {
        hero.Require<CharacterStance>().GetCameraRay(default, Vector3.UnitZ, out var eye, out var forward);
        var wanted = isLevel ? (point - hero.Transform.Position) with { Y = 0 } : point - eye;
        var left = AnglesOf(wanted) - AnglesOf(forward);
        left.X = MathF.IEEERemainder(left.X, 360);
        if (left.Length() >= 0.1f)
        {
            hands.MoveMouseBy(left * countsPerDegreeLeft);
        }

        return left.Length();
    }

    private static Vector2 AnglesOf(Vector3 direction) =>
        new(
            float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z)),
            float.RadiansToDegrees(MathF.Asin(direction.Y / direction.Length()))
        );
}
