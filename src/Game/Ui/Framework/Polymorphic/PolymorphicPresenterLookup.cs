using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Which template shows which type of model.</summary>
public sealed class PolymorphicPresenterLookup : DataAsset
{
    [Serialized]
    internal Config[] _configs = [];

    public bool TryGetPresenterTemplate(Type type, [NotNullWhen(true)] out SceneObject? template)
    {
        var name = type.NiceName();
        return (template = Array.Find(_configs, config => config.TypeName == name).PresenterTemplate) is not null;
    }

    /// <param name="TypeName">As it is written in code, without its namespace.</param>
    /// <param name="PresenterTemplate">Has the presenters and an injection root on its root.</param>
    public readonly record struct Config(string TypeName, SceneObject PresenterTemplate);
}
