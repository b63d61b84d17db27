/*
 * Holds the two sensors of one seer together, so that SightEngine can test the view volume first
 * and the walls afterwards.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The eyes of a character or a camera.</summary>
public sealed class Seer : Component
{
    [AutoGet]
    internal VolumeSensor _volumeSensor = null!;

    [AutoGet]
    internal LineOfSightSensor _lineOfSightSensor = null!;

    public VolumeSensor VolumeSensor => _volumeSensor;
    public LineOfSightSensor LineOfSightSensor => _lineOfSightSensor;
}
