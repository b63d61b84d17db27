/*
 * Turns the living particles into what is drawn: Write makes a quad of each one for a camera,
 * PlacementOf gives a matrix for a mesh, and Bounds encloses them. All three take the size from
 * SizeOf, so the bounds grow and shrink with what is drawn. Positions stay in the particles' own
 * space until Space or the object's pose carries them into the world.
 */
using Engine.Mathematics;

namespace Engine.Rendering;

public sealed partial class ParticleSystem
{
    public override Bounds Bounds
    {
        get
        {
            // The farthest corner from the middle, so the bounds hold however the particle is
            // turned. A sprite reaches half its size each way, and its corner √0.5, about 0.71.
            var radius = Mesh is { } mesh
                ? Vector3.Max(Vector3.Abs(mesh.Bounds.Min), Vector3.Abs(mesh.Bounds.Max)).Length()
                : 0.71f;
            var bounds = Bounds.Empty;
            foreach (ref var particle in Particles)
            {
                var reach = new Vector3(SizeOf(particle) * radius) + Vector3.Abs(particle.Velocity) * Settings.Stretch;
                bounds = bounds.Including(new Bounds(particle.Position - reach, particle.Position + reach));
            }

            return Settings.IsLocal ? bounds.Transformed(Transform.Pose.ToMatrix()) : bounds;
        }
    }

    /// <summary>
    /// A pose holds no scale; Emit has already multiplied the object's scale into size and speed.
    /// </summary>
    private Pose Space => Settings.IsLocal ? Transform.Pose : Pose.Identity;

    /// <summary>From the mesh's space into the world.</summary>
    internal Matrix4x4 PlacementOf(in Particle particle)
    {
        var rotation = Quaternion.Euler(particle.Rotation.X, particle.Rotation.Y, particle.Rotation.Z);
        return (Space * new Pose(particle.Position, rotation)).ToMatrix(new Vector3(SizeOf(particle)));
    }

    internal override void Write(QuadList quads)
    {
        var (space, right, up) = (Space, quads.Camera.Right, quads.Camera.Up);
        var across = Math.Max(1, Settings.FramesAcross);
        foreach (ref var particle in Particles)
        {
            var position = space.TransformPoint(particle.Position);
            var half = SizeOf(particle) / 2;
            var color = Settings.ColorOverLife.Evaluate(particle.Age);
            color = color.WithAlpha(color.A * (1 - particle.Fade));
            if (Settings.NearFade is > 0 and var reach)
            {
                color = color.WithAlpha(
                    color.A * Scalars.SmoothStep(reach / 3, reach, Vector3.Distance(position, quads.Camera.Position))
                );
            }

            // With 4 across, age 0.5 gives frame 8: column 0, row 2. The minimum keeps an age of 1
            // on the last frame.
            var frame = Math.Min((int)(particle.Age * across * across), across * across - 1);
            var uv = new Rect(new Vector2(frame % across, frame / across) / across, Vector2.One / across);
            if (
                Settings.Stretch > 0
                && space.TransformDirection(particle.Velocity) is var velocity
                && velocity != Vector3.Zero
            )
            {
                // Half the streak. The middle moves back by it, so the front stays half a size
                // ahead of the particle: at speed 10, stretch 0.1 and size 0.2, it runs from 1.1
                // behind to 0.1 ahead.
                var tail = velocity * (Settings.Stretch / 2);
                quads.Add(
                    position - tail,
                    tail + velocity.Normalized * half,
                    quads.Across(position, velocity) * half,
                    color,
                    uv
                );
                continue;
            }

            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(particle.Rotation.Z));
            quads.Add(position, (right * cosine + up * sine) * half, (up * cosine - right * sine) * half, color, uv);
        }
    }

    private float SizeOf(in Particle particle) => particle.Size * (Settings.SizeOverLife?.Evaluate(particle.Age) ?? 1);
}
