namespace Talvo.Model;

/// <summary>A tag of a server instance.</summary>
public class Ec2Tag
{
    public Ec2Tag() { }

    public Ec2Tag(string name, string value)
    {
        Name = name;
        Values = [value];
    }

    public string Name { get; set; } = "";
    public List<string> Values { get; set; } = [];
}
