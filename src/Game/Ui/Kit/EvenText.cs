using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Makes the text beside it as large as the others of its list, whose root has <see cref="EvenTexts"/>.</summary>
public sealed class EvenText : Component
{
    [AutoGet]
    internal Text _text = null!;

    private EvenTexts? _list;

    protected override void OnEnable() => Join(SceneObject.GetInParents<EvenTexts>());

    protected override void OnDisable() => Join(null);

    /// <summary>What comes from a pool is awake before it is put into a list.</summary>
    protected override void OnParentChanged()
    {
        if (IsActiveAndEnabled)
        {
            OnEnable();
        }
    }

    private void Join(EvenTexts? list)
    {
        if (list != _list)
        {
            _list?.Remove(_text);
            _list = list;
            _list?.Add(_text);
        }
    }
}
