/*
 * Registers one shared JSON serializer, which writes without indentation and leaves out members
 * that are null.
 */
using Engine.Injection;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    partial void RegisterJsonSerializer(ScopeBuilder builder) =>
        builder.RegisterInstance(
            EngineJsonSerializerFactory.ConstructJsonSerializer(Formatting.None, NullValueHandling.Ignore)
        );
}
