using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Lets somebody be alarmed about things that tell of a heist.</summary>
public sealed class SuspiciousItemAlertnessDeterminer : Component, IDetermineAlertness
{
    private readonly List<Perceived> _cachedTargetPerceivedList = new(16);

    [AutoGet]
    internal Perceiver _perceiver = null!;

    /// <summary>The highest that he minds.</summary>
    [Serialized]
    internal int _suspiciousTier;

    [Inject]
    private SuspiciousItemsManager _suspiciousItemsManager = null!;

    public PerceptionEntry? DetermineAlertness()
    {
        _cachedTargetPerceivedList.Clear();
        foreach (var (tier, items) in _suspiciousItemsManager.SuspiciousItemsTierDictionary)
        {
            if (tier > _suspiciousTier)
            {
                continue;
            }

            foreach (var item in items)
            {
                _cachedTargetPerceivedList.Add(item._perceived);
            }
        }

        return _perceiver.GetMaxAwarenessOfTargets(_cachedTargetPerceivedList);
    }
}
