using System.Reflection;
using Engine.Mathematics;
using Engine.Scenes;

namespace Legacy.Arcade;

/// <summary>A part of the arcade in which something of the older generation is at work.</summary>
public sealed record Corner(string Name, Pose Pose, Action<SceneObject> Furnish)
{
    /// <summary>Every method marked <see cref="CornerAttribute"/>.</summary>
    public static IReadOnlyList<Corner> All { get; } =
    [
        .. from type in typeof(Corner).Assembly.GetTypes()
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
        let mark = method.GetCustomAttribute<CornerAttribute>()
        where mark is not null
        orderby method.Name
        select new Corner(
            method.Name,
            new Pose(
                new Vector3(mark.X, mark.IsOnRoof ? ArcadePlan.Roof.Bounds.Min.Y : 0, mark.Z),
                Quaternion.Euler(0, mark.Yaw)
            ),
            method.CreateDelegate<Action<SceneObject>>()
        ),
    ];

    /// <summary>The corner that a marked method furnishes.</summary>
    public static Corner Of(Action<SceneObject> furnish) => All.First(corner => corner.Name == furnish.Method.Name);

    /// <summary>The corner alone, asleep, at its place.</summary>
    public SceneObject Build()
    {
        var root = new SceneObject(Name);
        root.Transform.LocalPose = Pose;
        Furnish(root);
        return root;
    }
}
