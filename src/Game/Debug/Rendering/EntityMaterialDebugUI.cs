namespace Trelvane.Core.Rendering.Util;

/// <summary>Lists what an object is made of. A value that is changed changes everything of the same material.</summary>
public sealed class EntityMaterialDebugUI : Component
{
    /// <summary>Runs on by itself.</summary>
    private const string Time = "time";

    /// <summary>Holds the rows.</summary>
    public required Element UIElementRoot { get; init; }

    /// <summary>Adds its rows to those that are there.</summary>
    public void Init(SceneObject entity)
    {
        Material? before = null;
        foreach (var renderer in entity.GetAllInChildren<Renderer>())
        {
            var material = renderer.Material;
            if (material != before)
                UIElementRoot.Children.Add([.. material.Shader.Properties.Where(static property => property.Name != Time).Select(property => Row(material, property)).OfType<Element>()]);
            before = material;
        }
    }

    private static Element? Row(Material material, ShaderProperty property)
    {
        var value = material.ValueOf(property);
        return property.Type switch
        {
            ShaderType.Vector4 => new MaterialColourUIControl(material, property, new Color(value.X, value.Y, value.Z, value.W)),
            ShaderType.Float or ShaderType.Int => new MaterialFloatUIControl(material, property, value.X),
            _ => null,
        };
    }
}
