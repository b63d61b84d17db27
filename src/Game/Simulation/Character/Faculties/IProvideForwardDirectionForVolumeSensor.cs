namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Tells where a character or a camera looks, for its field of view.</summary>
public interface IProvideForwardDirectionForVolumeSensor
{
    Vector3 ForwardDirectionForVolumeSensor { get; }
}
