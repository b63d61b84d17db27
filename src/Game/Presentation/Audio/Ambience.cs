using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Plays the air of the room that the camera is in, and fades from one room to the next.</summary>
public sealed class Ambience : Component
{
    private const float FadeSeconds = 1.2f;

    /// <summary>Doorways belong to no room; the street must not be heard in them.</summary>
    private const float WallThickness = 0.5f;

    /// <summary>The first that holds the camera is heard, so the outdoors come last.</summary>
    [Serialized]
    internal Place[] _places = [];

    [Inject]
    private CameraManager _cameraManager = null!;

    protected override void LateUpdate()
    {
        var current = PlaceAt(_cameraManager.MainCamera.Transform.Position);
        foreach (var place in _places)
        {
            // Unrelated noises add up by their power, so it is the power that moves evenly.
            var power = place.Source.Volume * place.Source.Volume;
            power = Scalars.MoveTowards(power, place == current ? 1 : 0, Clock.UnscaledDeltaTime / FadeSeconds);
            place.Source.Volume = MathF.Sqrt(power);
        }
    }

    private Place? PlaceAt(Vector3 position)
    {
        foreach (var place in _places)
        {
            if (place.Room is not { } room || room.Expanded(WallThickness).Contains(position))
            {
                return place;
            }
        }

        return null;
    }

    /// <param name="Source">Loops from the start, at a volume of 0.</param>
    /// <param name="Room">In the world; null is everywhere.</param>
    internal readonly record struct Place([field: Serialized] AudioSource Source, [field: Serialized] Bounds? Room);
}
