using Engine.Content;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>How each type of outline looks.</summary>
public sealed class OutlineDescriptionAsset : DataAsset
{
    [Serialized]
    internal GenericDictionary<OutlineType, OutlineDescription> _outlineDescriptionLookup = [];

    /// <summary>How a type of outline looks; one without an entry draws nothing.</summary>
    public OutlineDescription GetOutlineDescription(OutlineType type) =>
        _outlineDescriptionLookup.TryGetValue(type, out var description) ? description : new OutlineDescription();

    public sealed class OutlineDescription
    {
        [field: Serialized]
        public OutlineStyle RenderStyle { get; init; }

        /// <summary>The look of what is hidden; with the single style, of all of it.</summary>
        [field: Serialized]
        public OutlineProperties? BackOutlineProperties { get; init; }

        [field: Serialized]
        public OutlineProperties? FrontOutlineProperties { get; init; }
    }
}
