using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A difficulty as a reward.</summary>
public sealed class DifficultyPresenter : ComponentPresenter<Difficulty>
{
    [Serialized]
    internal LocaliseText _text = null!;

    public override IEnumerable<IDisposable> BindInternal(Difficulty model)
    {
        _text.SetLocalisationKey($"{model}");
        return [];
    }
}

/// <summary>A district as a reward.</summary>
public sealed class DistrictPresenter : ComponentPresenter<District>
{
    [Serialized]
    internal LocaliseText _text = null!;

    public override IEnumerable<IDisposable> BindInternal(District model)
    {
        _text.SetLocalisationKey($"{model}");
        return [];
    }
}
