/*
 * Registers the serialized outline descriptions as an instance, so that services of the match can
 * ask for them.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchScope
{
    [Serialized]
    internal OutlineDescriptionAsset _outlineDescriptionAsset = null!;

    partial void RegisterOutlines(ScopeBuilder builder) => builder.RegisterInstance(_outlineDescriptionAsset);
}
