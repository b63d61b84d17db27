using Content.Heist;
using Content.Lighting;
using Content.Materials;
using Content.Sounds;
using Engine.Audio;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>For a level that is lit anew in its one great moment: the second light is baked beside the first.</summary>
internal static class Relighting
{
    /// <summary>Has the lamps at some places go out: their light, also in the air, and the glow of their bodies.</summary>
    /// <param name="plan">Of the level as it was.</param>
    /// <param name="isOut">Whether a lamp at a point is one of them.</param>
    /// <param name="rest">The share of light that is left, so that nobody is blind.</param>
    public static void PutOut(this LightingPlan plan, Func<Vector3, bool> isOut, float rest)
    {
        for (var i = 0; i < plan.Lamps.Count; i++)
            if (isOut(plan.Lamps[i].Position))
                plan.Lamps[i] = plan.Lamps[i] with { Intensity = plan.Lamps[i].Intensity * rest, Halo = 0, Beam = 0 };

        // The body of a lamp is what casts no shadow.
        foreach (var room in plan.Rooms)
            for (var i = 0; i < room.Pieces.Count; i++)
                if (!room.Pieces[i].CastsShadows && isOut(Middle(room.Pieces[i])))
                    room.Pieces[i] = Unlit(room.Pieces[i]);
    }

    /// <summary>Has rooms that hardly differ look as in another light of the level, so that they are stored once for both.</summary>
    public static void ShareRooms(this SceneObject light, SceneObject other, Predicate<string> isShared)
    {
        var (own, others) = (light.Require<LevelLighting>(), other.Require<LevelLighting>());
        foreach (
            var (renderer, source) in light
                .GetAllInChildren<MeshRenderer>(includeInactive: true)
                .Zip(other.GetAllInChildren<MeshRenderer>(includeInactive: true))
                .Where(pair => isShared(own.Rooms[pair.First.RoomIndex].Name))
        )
        {
            var room = renderer.RoomIndex;
            (own.Rooms[room], own.Lightmaps[room]) = (others.Rooms[room], others.Lightmaps[room]);
            (renderer.Mesh, renderer.SharedMaterials) = (source.Mesh, source.SharedMaterials);
        }
    }

    /// <summary>A sound that is heard once, so many seconds after the signal of <see cref="ChangeLight"/>.</summary>
    public static SwitchInTurnOnNetworkValueChanged.Step Heard(
        this LevelWiring wiring,
        string name,
        float seconds,
        Vector3 at,
        AudioClip clip
    )
    {
        var source = wiring.Root.AddChild(name);
        source.Transform.LocalPosition = at;
        var sound = source.AddEmitter(Emitters.Far);
        (sound.Clip, sound.PlayOnAwake) = (clip, true);
        source.IsActive = false;
        return new() { Seconds = seconds, Shown = source };
    }

    /// <summary>Puts both lights into the level, and changes from one to the other some seconds after the signal.</summary>
    /// <param name="steps">What else comes and goes, and when.</param>
    public static void ChangeLight(
        this LevelWiring wiring,
        Signal signal,
        SceneObject before,
        SceneObject after,
        float seconds,
        params SwitchInTurnOnNetworkValueChanged.Step[] steps
    )
    {
        var level = wiring.Root.Parent!;
        level.AddChild(before);
        level.AddChild(after);
        after.IsActive = false;
        var change = new SwitchInTurnOnNetworkValueChanged.Step
        {
            Seconds = seconds,
            Shown = after,
            Hidden = before,
        };
        wiring
            .When(signal)
            .Do(
                new SwitchInTurnOnNetworkValueChanged
                {
                    _steps = [.. steps.Append(change).OrderBy(step => step.Seconds)],
                }
            );
    }

    private static Vector3 Middle(StaticPiece piece) =>
        Vector3.Transform(piece.Mesh.Positions[piece.Mesh.Positions.Length / 2], piece.Placement);

    private static StaticPiece Unlit(StaticPiece piece) =>
        piece with
        {
            Mesh = new()
            {
                Name = piece.Mesh.Name,
                Positions = piece.Mesh.Positions,
                Normals = piece.Mesh.Normals,
                Uvs = piece.Mesh.Uvs,
                Colors = piece.Mesh.Colors,
                Finishes = Array.ConvertAll(piece.Mesh.Finishes, static _ => new VertexFinish(0.5f, 0)),
                Indices = piece.Mesh.Indices,
                SubMeshes = piece.Mesh.SubMeshes,
            },
            Materials = Array.ConvertAll(
                piece.Materials,
                static material => material == Stock.Glow.Value ? Stock.Plain.Value : material
            ),
        };
}
