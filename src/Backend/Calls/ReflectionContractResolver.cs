using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Backend;

/// <summary>
/// Makes objects and reads and writes their members by reflection. Most are used a few times in a run, which takes less than
/// compiling a method for each.
/// </summary>
public class ReflectionContractResolver : DefaultContractResolver
{
    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        new ReflectionValueProvider(member);

    protected override JsonContract CreateContract(Type objectType)
    {
        var contract = base.CreateContract(objectType);
        if (contract.DefaultCreator is not null)
        {
            contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        }

        return contract;
    }
}
