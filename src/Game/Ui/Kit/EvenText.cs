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

    protected override void OnEnable()
    {
        _list = SceneObject.GetInParents<EvenTexts>();
        _list?.Add(_text);
    }

    protected override void OnDisable() => _list?.Remove(_text);
}
