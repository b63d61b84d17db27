using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// Draws whatever is new in a level, seen or not, in every light that it may come to stand in, and into no pixel. So
/// the driver compiles shaders and takes meshes in a level's first frames, and not at the first shot or behind a door.
/// </summary>
internal sealed class WarmUpPass(Gpu gpu, SurfacePainter painter, View view, RenderStatistics statistics)
{
    private static readonly TimeSpan Budget = TimeSpan.FromMilliseconds(20);

    private static readonly (SurfaceFeatures Purpose, SurfaceFeatures Light)[] Circumstances =
    [
        (SurfaceFeatures.None, SurfaceFeatures.None),
        (SurfaceFeatures.None, SurfaceFeatures.Lamplit),
        (SurfaceFeatures.None, SurfaceFeatures.Shaded),
        (SurfaceFeatures.None, SurfaceFeatures.Lamplit | SurfaceFeatures.Shaded),
        (SurfaceFeatures.Silhouette, SurfaceFeatures.None),
    ];

    private readonly ConditionalWeakTable<Mesh, object?> _warm = [];
    private readonly DrawList _list = new();
    private readonly Queue<Subject> _effects = new(EffectsToCome(gpu.Assets.SoftDot));
    private long? _firstAttempt;

    private bool IsOutOfTime => _firstAttempt is { } start && Stopwatch.GetElapsedTime(start) > Budget;

    /// <summary>Goes on for a short time, but gets ahead in the slowest frame too; the picture must be bound.</summary>
    public void Draw(in PassSetup scene)
    {
        if (view.Level is null || gpu.Intake.IsOver)
        {
            return;
        }

        _firstAttempt = null;
        gpu.Gl.Enable(GLEnum.ScissorTest);
        gpu.Gl.Scissor(0, 0, 0, 0);
        while (_effects.TryPeek(out var effect) && TryWarm(effect, scene))
        {
            _effects.Dequeue();
        }

        foreach (var subject in view.Subjects)
        {
            for (var mesh = subject.Finest; mesh is not null; mesh = mesh.FromAfar)
            {
                if (!_warm.TryGetValue(mesh, out _) && TryWarm(subject, scene, mesh))
                {
                    _warm.Add(mesh, null);
                }
            }
        }

        gpu.Gl.Disable(GLEnum.ScissorTest);
        if (IsOutOfTime)
        {
            gpu.Intake.PutOff();
        }
    }

    /// <summary>Stand-ins for flashes, smoke and bullet holes, which are in no scene until they are needed.</summary>
    private static IEnumerable<Subject> EffectsToCome(Engine.Rendering.Texture texture)
    {
        var quads = new SceneObject("Sample").Add(
            new HaloRenderer { Halos = [new(new Vector3(1e4f), 1, Color.White)] }
        );
        var triangle = new Mesh
        {
            Positions = new Vector3[3],
            Normals = new Vector3[3],
            Uvs = new Vector2[3],
            Indices = [0, 1, 2],
        };
        return from shader in new[] { Shaders.Additive, Shaders.Transparent, Shaders.Decal }
            from mesh in new[] { null, triangle }
            select new Subject
            {
                Renderer = quads,
                Mesh = mesh,
                Materials = [new Material("Sample", shader) { Albedo = texture }],
                ToWorld = Matrix4x4.Identity,
                Bounds = quads.Bounds,
                Room = -1,
                IsLit = true,
            };
    }

    /// <summary>False if time ran out. What was compiled by then costs next to nothing in the next attempt.</summary>
    private bool TryWarm(Subject subject, PassSetup setup, Mesh? mesh = null)
    {
        if (IsOutOfTime)
        {
            return false;
        }

        _firstAttempt ??= Stopwatch.GetTimestamp();
        try
        {
            _list.Add(subject, view, isToCome: true, mesh);
            foreach (ref readonly var item in _list.All)
            {
                foreach (var (purpose, light) in Circumstances)
                {
                    var known = statistics.ShaderVariants;
                    painter.Draw(new(in item), setup with { Purpose = purpose, Pretended = light });
                    if (statistics.ShaderVariants > known && IsOutOfTime)
                    {
                        return false;
                    }
                }
            }

            return true;
        }
        finally
        {
            _list.Clear();
        }
    }
}
