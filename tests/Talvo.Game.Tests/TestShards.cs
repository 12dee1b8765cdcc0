using System.Security.Cryptography;
using System.Text;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestCaseOrderer("Talvo.Game.Tests.TestShards", "Talvo.Game.Tests")]

namespace Talvo.Game.Tests;

/// <summary>
/// A process can run only one game at a time, so ./test runs this project in several processes. With TEST_SHARD set to "2/3", a process
/// runs the second third of the test cases; without it, all of them.
/// </summary>
public sealed class TestShards : ITestCaseOrderer
{
    public IEnumerable<TTestCase> OrderTestCases<TTestCase>(IEnumerable<TTestCase> testCases)
        where TTestCase : ITestCase
    {
        if (Environment.GetEnvironmentVariable("TEST_SHARD")?.Split('/') is not [var shard, var count])
            return testCases;
        return testCases.Where(testCase => StableHash(testCase.DisplayName) % uint.Parse(count) + 1 == uint.Parse(shard));
    }

    private static uint StableHash(string text) => BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
