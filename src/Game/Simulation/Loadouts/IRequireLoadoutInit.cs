using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A component that is told, on the authority, what its character carries.</summary>
public interface IRequireLoadoutInit
{
    void SetLoadoutBlueprint(LoadoutBlueprint blueprint);
}
