using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Lets a camera tremble about its place. Of several, the one that started last does.</summary>
public sealed class FX_Camera : Component
{
    private const float Swings = 80;
    private const float Calming = 5;

    private Vector3 positionTemp;
    private Vector3 forcePower;

    public void Shake(Vector3 power) => forcePower = -power;

    protected override void Start()
    {
        CameraEffect.CameraFX = this;
        positionTemp = Transform.Position;
    }

    protected override void Update()
    {
        forcePower *= 1 - Math.Min(1, Calming * Clock.DeltaTime);
        Transform.Position = positionTemp + forcePower * MathF.Cos(Swings * Clock.Time);
    }
}
