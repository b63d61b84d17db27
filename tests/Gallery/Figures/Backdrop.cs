using Content.Characters;
using Content.Geometry;
using Content.Looks;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Scenes;

namespace Gallery.Figures;

/// <summary>A plain floor and wall for rows of figures, under the studio lights. The camera looks along z.</summary>
internal static class Backdrop
{
    public static void Raise(Stage stage, float wall = 4)
    {
        var mesh = new MeshBuilder();
        mesh.Use(Surfaces.Cloth(0x625E5A)).Box(new(0, -0.1f, 0), new(40, 0.2f, 30));
        mesh.Use(Surfaces.Cloth(0x34424A)).Box(new(0, 5, wall), new(40, 10, 0.2f));
        mesh.Build("Backdrop").AddTo(stage.Create("Backdrop"));
        stage.Add(StudioLights.Create());
    }

    /// <summary>Stands a figure up, facing the camera unless it is turned, in a state that is frozen if a time is given.</summary>
    public static Animator Place(
        this Stage stage,
        SceneObject template,
        Vector3 at,
        float turn = 0,
        string? state = null,
        float? time = null
    )
    {
        var animator = template.Instantiate(null, new Pose(at, Quaternion.Euler(0, 180 + turn))).Require<Animator>();
        animator.Play(state ?? "Move", time ?? 0);
        animator.Speed = time is null ? 1 : 0;
        return animator;
    }

    /// <summary>The places of so many things side by side.</summary>
    public static Vector3 InRow(int index, int count, float apart) => new((index - (count - 1) / 2f) * apart, 0, 0);
}
