using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Json;
using Services.Accounts;
using Services.Functions;
using Services.Matchmaking;
using Services.SaveData;
using Services.Social;
using Services.Titles;

namespace Services.Http;

/// <summary>A handler: a public static method that takes a <see cref="Call"/> and a request, whose type says where it is reached.</summary>
internal sealed class Operation(MethodInfo handler, Type requestType)
{
    private const int LongestList = 1000;

    /// <summary>Values, lists and records together, at any depth. More would keep the database's thread, and so everybody, waiting.</summary>
    private const int MostParts = 2000;

    private static readonly Type[] HandlerClasses =
    [
        typeof(AccountCalls),
        typeof(EventCalls),
        typeof(FileCalls),
        typeof(FriendCalls),
        typeof(FunctionCalls),
        typeof(GroupCalls),
        typeof(ObjectCalls),
        typeof(ProfileCalls),
        typeof(SessionCalls),
        typeof(SignInCalls),
        typeof(TicketCalls),
        typeof(TitleCalls),
    ];

    private readonly PropertyInfo[] _lists = Array.FindAll(
        requestType.GetProperties(),
        property => property.PropertyType.IsGenericType && property.PropertyType.IsAssignableTo(typeof(IList))
    );

    public OperationAttribute Route { get; } = OperationAttribute.Of(requestType);

    /// <summary>Every operation, by its path.</summary>
    public static Dictionary<string, Operation> All()
    {
        var operations = new Dictionary<string, Operation>(StringComparer.OrdinalIgnoreCase);
        foreach (
            var method in HandlerClasses.SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
        )
        {
            if (
                method.GetParameters() is [_, { ParameterType: var request }]
                && request.IsDefined(typeof(OperationAttribute))
            )
            {
                var operation = new Operation(method, request);
                operations.Add(operation.Route.Path, operation);
            }
        }

        return operations;
    }

    public object Read(byte[] body)
    {
        object request;
        try
        {
            if (HasTooManyParts(body))
            {
                throw Refusal.Invalid($"A request has {MostParts} values at most.");
            }

            request =
                WireJson.Read(Encoding.UTF8.GetString(body), requestType)
                ?? throw Refusal.Invalid("The request is empty.");
        }
        catch (Exception problem)
            when (problem
                    is Newtonsoft.Json.JsonException
                        or JsonException
                        or ArgumentException
                        or FormatException
                        or OverflowException
                        or InvalidCastException
            )
        {
            throw Refusal.Invalid($"The request cannot be read. {problem.Message}");
        }

        foreach (var property in _lists)
        {
            if (property.GetValue(request) is IList list && (list.Count > LongestList || list.Contains(null)))
            {
                throw Refusal.Invalid($"{property.Name} may have {LongestList} entries, and none may be null.");
            }
        }

        return request;
    }

    /// <summary>A handler without a result answers an empty one.</summary>
    public object Run(Call call, object request) =>
        handler.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [call, request], null) ?? new EmptyResult();

    private static bool HasTooManyParts(byte[] body)
    {
        var reader = new Utf8JsonReader(body);
        var parts = 0;
        while (parts <= MostParts && reader.Read())
        {
            parts += reader.TokenType is JsonTokenType.PropertyName or JsonTokenType.EndObject or JsonTokenType.EndArray
                ? 0
                : 1;
        }

        return parts > MostParts;
    }
}
