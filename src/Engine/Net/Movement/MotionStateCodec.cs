using Engine.Physics;

namespace Engine.Net;

/// <summary>A character's state with all its floats in thousandths, which makes steady walking cheap to send.</summary>
internal sealed class MotionStateCodec : WordCodec<MotionState>
{
    // A sketch counts its look in quarters of a degree.
    private const float SketchedLook = 250;

    private readonly RawCodec<MotionState> _raw = new();

    public override int Size => _raw.Size + 1;

    public bool IsSketch(ReadOnlySpan<int> words) => words[_raw.Size] == 1;

    public override MotionState Read(ReadOnlySpan<int> words, NetworkRunner? runner)
    {
        Span<int> bits = stackalloc int[Size];
        words[..Size].CopyTo(bits);
        Thousandths.ToFloats(bits[.._raw.Size], StructShape<MotionState>.FloatBits);

        var state = _raw.Read(bits, runner);
        state.RealVelocity += state.KinematicVelocity;
        return IsSketch(words)
            ? state with
            {
                LookPitch = state.LookPitch * SketchedLook,
                LookYaw = state.LookYaw * SketchedLook,
                WantedHeight = state.Height,
            }
            : state;
    }

    public override void Write(Span<int> words, MotionState value)
    {
        // On open ground it moves as it walks, and the difference is next to nothing.
        value.RealVelocity -= value.KinematicVelocity;
        value.InputDirection = Vector3.Zero;
        _raw.Write(words, value);
        words[_raw.Size] = 0;
        Thousandths.FromFloats(words[.._raw.Size], StructShape<MotionState>.FloatBits);
    }

    /// <summary>Enough to show a character but not to simulate it, for a third of the bytes: no velocity at all.</summary>
    public void WriteSketch(Span<int> words, MotionState value)
    {
        value.KinematicVelocity = value.DynamicVelocity = value.RealVelocity = Vector3.Zero;
        (value.WantedHeight, value.WasGrounded) = (0, value.IsGrounded);
        Write(words, value with { LookPitch = value.LookPitch / SketchedLook, LookYaw = value.LookYaw / SketchedLook });
        words[_raw.Size] = 1;
    }
}
