/*
 * Builds a spawn key from the object's id, the behaviour's index and the tick, and logs each key.
 */
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Core;

public static class PredictionKeyUtils
{
    /// <summary>The key for what a behaviour spawns in this tick.</summary>
    public static PredictionKey GetPredictionKey(NetworkRunner runner, SimulationBehaviour behaviour)
    {
        // The remainder fits each part into a byte: id 300 becomes 45. Values 255 apart give the
        // same part.
        var key = new PredictionKey(
            (byte)(behaviour.Object.Id.Raw % 255),
            (byte)(behaviour.IndexInObject % 255),
            (byte)(runner.TicksExecuted % 255),
            0
        );
        runner.Application.Log.Info($"Prediction Key: {key}");
        return key;
    }
}
