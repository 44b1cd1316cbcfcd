namespace Trelvane.Core.Rendering.Util;

/// <summary>Lists the material values of an object. A change affects everything with the same material.</summary>
public sealed class EntityMaterialDebugUI : Component
{
    /// <summary>Not listed, because it runs by itself.</summary>
    private const string Time = "time";

    /// <summary>Holds the rows.</summary>
    public required Element UIElementRoot { get; init; }

    /// <summary>Adds the rows of an object to those that are listed.</summary>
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
