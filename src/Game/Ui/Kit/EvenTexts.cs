using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Shows the <see cref="EvenText"/>s of one style below it as small as the one that has the least room.</summary>
public sealed class EvenTexts : Component
{
    private readonly List<Text> _texts = [];

    /// <summary>By the size of their style.</summary>
    private readonly Dictionary<float, float> _sizes = [];

    internal void Add(Text text) => _texts.Add(text);

    internal void Remove(Text text)
    {
        _texts.Remove(text);
        text.SizeLimit = float.PositiveInfinity;
    }

    protected override void LateUpdate()
    {
        _sizes.Clear();
        foreach (var text in _texts)
        {
            _sizes[text.FontSize] = Math.Min(
                _sizes.GetValueOrDefault(text.FontSize, float.PositiveInfinity),
                text.FittingFontSize
            );
        }

        foreach (var text in _texts)
        {
            text.SizeLimit = _sizes[text.FontSize];
        }
    }
}
