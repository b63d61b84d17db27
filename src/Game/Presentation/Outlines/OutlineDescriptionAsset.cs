using Engine.Content;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>How each type of outline looks.</summary>
public sealed class OutlineDescriptionAsset : DataAsset
{
    [Serialized]
    internal GenericDictionary<OutlineType, OutlineDescription> _outlineDescriptionLookup = [];

    /// <summary>For a type without an entry, one that draws nothing.</summary>
    public OutlineDescription GetOutlineDescription(OutlineType type) =>
        _outlineDescriptionLookup.TryGetValue(type, out var description) ? description : new OutlineDescription();

    public sealed class OutlineDescription
    {
        [field: Serialized]
        public OutlineStyle RenderStyle { get; init; }

        /// <summary>For what is hidden; with the single style, for all of it.</summary>
        [field: Serialized]
        public OutlineProperties? BackOutlineProperties { get; init; }

        [field: Serialized]
        public OutlineProperties? FrontOutlineProperties { get; init; }
    }
}
