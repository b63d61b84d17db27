using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Ai;

// Its senses, and itself as others sense it: from the spawn or the revival until death.
public sealed partial class AiAgent
{
    [AutoGet]
    internal Perceived? _perceived;

    [AutoGet]
    internal Perceiver? _perceiver;

    [Inject(Optional = true)]
    private PerceptionController? _perceptionController;

    [Inject]
    private ILogger _logger = null!;

    public Perceived? Perceived => _perceived;
    public Perceiver? Perceiver => _perceiver;
    public Seer? Seer => _perceiver?.Seer;

    /// <summary>Null only where characters play without a match.</summary>
    public PerceptionController PerceptionController => _perceptionController!;

    /// <summary>Metres between where the two are; null if either is nowhere.</summary>
    public float? DistanceTo(AiAgent? other) =>
        (other?.Status?.CurrWorldPosition - Status?.CurrWorldPosition)?.Length();

    /// <summary>Fills the list with the living enemies, the nearest first. Walls and ignorance do not count.</summary>
    public void FindEnemies(float range, List<DistanceInfo> found)
    {
        found.Clear();
        PerceptionController.GetMyEnemiesInRange(this, range, found);
        DistanceInfoComparer.Sort(found);
    }

    /// <summary>For tasks.</summary>
    public void Log(LogLevel level, string message) => _logger.Log(level, "{Message}", message);

    public void RegisterToPerceptionSystem()
    {
        if (_perceived is null)
        {
            _logger.LogWarning(
                "AiAgent: ({Name} {Id}) does not contain a perceived component. Perception system will not detect this AI. ",
                SceneObject.Name,
                Object.Id
            );
        }

        if (_perceiver is null)
        {
            _logger.LogWarning(
                "AiAgent: ({Name} {Id}) does not contain a perceiver component. AI cannot use perception system. ",
                SceneObject.Name,
                Object.Id
            );
        }

        _perceived?.StartPerceptionOfMe();
        _perceiver?.StartPerceiving();
    }

    public void DeregisterFromPerceptionSystem()
    {
        _perceived?.StopPerceptionOfMe();
        _perceiver?.StopPerceiving();
    }
}
