using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>To go to a place, or along a path that exists already.</summary>
public sealed class AiMoveRequest : AiRequest
{
    public AiMoveRequest(Vector3 targetPosition, bool useSwatAbPath = false, bool flank = false, bool walk = false) =>
        (TargetPosition, UseSwatAbPath, Flank, Walk) = (targetPosition, useSwatAbPath, flank, walk);

    public AiMoveRequest(NavigationPath targetPath, bool walk) => (TargetPath, Walk) = (targetPath, walk);

    public NavigationPath? TargetPath { get; }

    public Vector3 TargetPosition { get; }

    /// <summary>Keeps away from <see cref="Enemies"/> on the way.</summary>
    public bool UseSwatAbPath { get; }

    /// <summary>Counts all enemies of its team as such, not only those whom its group knows of.</summary>
    public bool Flank { get; }

    public bool Walk { get; }

    public List<AiAgent>? Enemies { get; set; }
}
