using Engine.Net;

namespace Engine.Tests.Net;

internal readonly record struct Steering(Vector3 Walk, NetworkBool Jump = default);

/// <summary>Walks as its player steers, and is predicted there.</summary>
[TickBefore(typeof(HitboxManager))]
internal sealed partial class Walker : NetworkBehaviour
{
    [Networked]
    public partial Vector3 Velocity { get; set; }

    [Networked]
    public partial float Stride { get; set; }

    [Networked(nameof(OnJumped))]
    public partial int Jumps { get; set; }

    public List<int> JumpsHeard { get; } = [];

    public int TicksWithoutInput { get; private set; }

    public float ShownStride => Interpolated.Stride;

    public static Walker Template() => Networked.Template("Walker", new Walker(), new NetworkTransform());

    protected override void Tick()
    {
        if (!TryGetInput<Steering>(out var input))
        {
            TicksWithoutInput++;
            return;
        }

        Velocity = Vector3.Lerp(Velocity, input.Walk * 5, 0.2f);
        Stride += 0.01f;
        Jumps += input.Jump ? 1 : 0;
        Transform.Position += Velocity * Runner.DeltaTime;
    }

    private void OnJumped() => JumpsHeard.Add(Jumps);
}
