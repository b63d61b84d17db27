using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Calls something out, unless he has done so a short while ago. It always succeeds.</summary>
public sealed class Say : ActionTask<AiAgent>
{
    [field: Serialized]
    public VoiceLines Line { get; init; }

    /// <summary>Seconds for which he then has no need of it.</summary>
    [field: Serialized]
    public float Rest { get; init; } = 10;

    /// <summary>Where several would say it at once.</summary>
    [field: Serialized]
    public bool ByChance { get; init; }

    protected override void Start()
    {
        Agent.SceneObject.Get<VoicePlayer>()?.PlaySound(Line, ByChance, Rest);
        End(success: true);
    }
}
