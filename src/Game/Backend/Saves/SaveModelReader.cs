using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Fills a save model from its stored text, whatever version wrote it and whatever has become of it.</summary>
internal sealed class SaveModelReader(JsonSerializer serializer, ILogger logger)
{
    /// <summary>The JSON that the model was filled from; null if the text was damaged and it took its defaults.</summary>
    public string? PopulateModel(string? stored, EntityModelConfig config)
    {
        if (string.IsNullOrEmpty(stored))
        {
            logger.LogDebug("No data found for {0}, using defaults.", config.Name);
            return PopulateWithDefaults(config);
        }

        var json = config.Compress ? Unpack(stored) : stored;
        string completed;
        try
        {
            completed = Complete(json, config);

            // A rehearsal, so that screens and appliers never see half of a document that then proves unreadable.
            serializer.DeserializeFromString(config.Type, completed);
        }
        catch (Exception exception)
        {
            logger.LogWithPayload(
                LogLevel.Error,
                json,
                $"Exception caught while deserializing entity object data: {config.Name}",
                exception
            );
            if (config.IsCritical)
            {
                throw;
            }

            PopulateWithDefaults(config);
            return null;
        }

        serializer.PopulateFromString(completed, config.TargetModel!);
        return json;
    }

    private string PopulateWithDefaults(EntityModelConfig config)
    {
        var json = serializer.SerializeToString(config.DefaultModel);
        serializer.PopulateFromString(json, config.TargetModel!);
        return json;
    }

    private string Unpack(string stored)
    {
        try
        {
            return GzipUtils.UnzipFromBase64JsonString(stored);
        }
        catch (Exception exception) when (exception is FormatException or InvalidDataException or ArgumentException)
        {
            logger.LogError(exception, "Failed to decompress data. Attempting to use raw data as JSON");
            return stored;
        }
    }

    private string Complete(string json, EntityModelConfig config)
    {
        var document = serializer.DeserializeFromString<JObject>(json);
        ValidateModelJson(config.DefaultModel!, document);
        return document.ToString(Formatting.None);
    }

    /// <summary>Gives the document the default of each member that it lacks, at any depth.</summary>
    private void ValidateModelJson(object defaults, JObject document)
    {
        foreach (var member in MembersOf(defaults.GetType()))
        {
            var name = member.PropertyName!;
            switch (document[name], member.ValueProvider!.GetValue(defaults))
            {
                case (_, null):
                    logger.LogError("Null value for property: {0}, skipping validation...", name);
                    break;
                case (null or { Type: JTokenType.Null }, var standard):
                    logger.LogDebug("No JSON property found for {0}, reverting to default value.", name);
                    document[name] = JToken.FromObject(standard, serializer);
                    break;
                case (JObject part, var standard):
                    ValidateModelJson(standard, part);
                    break;
                case (JArray elements, object[] standards):
                    ValidateElements(standards, elements);
                    break;
            }
        }
    }

    private void ValidateElements(object[] defaults, JArray elements)
    {
        for (var i = 0; i < defaults.Length; i++)
        {
            if (i == elements.Count)
            {
                elements.Add(JToken.FromObject(defaults[i], serializer));
            }
            else
            {
                ValidateModelJson(defaults[i], (JObject)elements[i]);
            }
        }
    }

    /// <summary>None of a value or of its holder: there, what is absent was left out for being zero, and has to stay zero.</summary>
    private IEnumerable<JsonProperty> MembersOf(Type type) =>
        type.IsValueType
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(ReactiveProperty<>))
        || serializer.ContractResolver.ResolveContract(type) is not JsonObjectContract contract
            ? []
            : contract.Properties.Where(member => !member.Ignored);
}
